/*
 * Runs the consent round at the start of the game and keeps its outcome. Setup builds the location
 * provider, the policy service and the reset service, then, on a device with services, loads the
 * location, updates the consent information and asks the player. Each answer goes through
 * SetStatus, which tells the listeners. A failure on the way is logged and does not stop the
 * start. The other public methods use what Setup has built, so they must be called after it.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Quenmark.ConsentPolicy.Core;
using Quenmark.ConsentPolicy.Core.Types;
using Quenmark.Location;
using Quenmark.Serialization;
using QuenMark.Utils;

namespace Norvale.Services.Consent;

/// <summary>Finds out what the player must be asked before ads may start, asks, and passes the answer on.</summary>
public sealed class ConsentManager : BaseMonoSystem<ConsentManager>
{
    /// <summary>Nobody waits longer to learn whether there is something to ask. The player may take any time for the answer.</summary>
    private const float LongestUpdate = 10;

    private IServiceConsentPolicy _serviceConsentPolicy = null!;
    private IProviderUserGeoLocation _providerUserGeoLocation = null!;
    private ConsentPolicyResetService _serviceConsentPolicyReset = null!;

    /// <summary>
    /// Raised after both properties are set, and even if the status is the same as before.
    /// </summary>
    public event Action? OnConsentStatusChangedEvent;

    /// <summary>Null for those that ship with the game.</summary>
    public ConsentPolicySettings? Settings { get; init; }

    /// <summary>
    /// Stays Error until a request or a change of preferences brings an answer.
    /// </summary>
    public TypeConsentStatus ConsentStatus { get; private set; } = TypeConsentStatus.Error;

    /// <summary>
    /// Also true once consent is obtained: it tells that the player falls under the rule, not that
    /// a question is still open.
    /// </summary>
    public bool IsConsentRequired { get; private set; }

    public override async Task Setup()
    {
        await base.Setup();
        ConsentPolicySettings settings = Settings ?? ConsentPolicySettings.Load();
        ServiceLoadLocation location = new(new ParserUserGeoLocation(new SerializerJsonLib()), new ServiceLoadWebRequest(reportWebRequestExceptions: false));
        // The policy service and the terms of use share this one provider, so a location loaded
        // through it serves both.
        _providerUserGeoLocation = new ProviderUserGeoLocation(settings.Location, location, new UserGeoLocationStorage());
        _serviceConsentPolicy = new ServiceConsentPolicy(
            _providerUserGeoLocation,
            [
                new ConsentPolicyTermsUseProvider("TermsUse", settings.TermsOfUse, static () => new TermsOfUseDialogController(), _providerUserGeoLocation),
                new ProviderConsentPolicyGoogle("Google", settings.Policy, OutsideServices.Current.Consent),
            ]);
        _serviceConsentPolicyReset = new ConsentPolicyResetService(_serviceConsentPolicy);
        // Without services nothing is asked, and the status remains Error.
        if (Host.Current.Device.HasServices)
        {
            await RequestSafely();
        }
        // Not awaited, because it waits for the ads and the analytics, and Setup would not end
        // before they are ready.
        SendAnalyticsApplovinConsentData().Forget();
    }

    public bool ArePrivacyOptionsRequired() => _serviceConsentPolicy.ArePrivacyOptionsRequired();

    /// <summary>Lets the player change the answer, where that must be possible.</summary>
    public async Task ShowPreferences()
    {
        // The status is set even when no form was shown, so listeners are told after each call.
        SetStatus(await RequestPrivacyOptions());
        Host.Current.Log.Write($"Consent status is {ConsentStatus}");
    }

    public void UpdateReset() => _serviceConsentPolicyReset.UpdateConsentReset();

    /// <summary>The game also begins if it is unknown what to ask. Then the status stays an error.</summary>
    private async Task RequestSafely()
    {
        // Catches what the update or the request throws; a late update throws nothing and simply
        // ends the round.
        try
        {
            await Request();
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
        }
    }

    private async Task Request()
    {
        // Comes first, as the policies work with the location provider. It handles its own
        // failures, so an unknown location does not keep the player from being asked.
        await UpdateGeoLocation();
        // After an error or a timeout neither question is put, and the status is left as it was.
        if (await TryUpdateConsentInformation())
        {
            SetStatus(await RequestConsent());
            await ATTProvider.RequestATT();
        }
    }

    private async Task UpdateGeoLocation()
    {
        try
        {
            await _providerUserGeoLocation.LoadUserLocationRemote();
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
        }
    }

    private async Task<bool> TryUpdateConsentInformation()
    {
        Task<ResultConsentPolicy> update = _serviceConsentPolicy.UpdateConsentInformation();
        // WhenAny returns whichever task ends first. An update that takes 12 seconds loses to the
        // wait of 10 and counts as an error, though it is not cancelled.
        bool isInTime = await Task.WhenAny(update, Wait.RealSeconds(LongestUpdate)) == update;
        // Awaiting the finished update again gives its result or throws its exception, which
        // WhenAny alone would not do.
        TypeConsentStatus status = isInTime ? (await update).ConsentStatus : TypeConsentStatus.Error;
        if (status is not (TypeConsentStatus.Error or TypeConsentStatus.Obtained))
        {
            ConsentConsumerApplovinService.SetHasUserConsent(true);
            ConsentConsumerApplovinService.SetDoNotSell(false);
            ConsentConsumerApplovinService.SetIsAgeRestrictedUser(false);
        }
        return status != TypeConsentStatus.Error;
    }

    private async Task<TypeConsentStatus> RequestConsent() => (await _serviceConsentPolicy.RequestConsent()).ConsentStatus;

    /// <summary>
    /// Where no options are required, no form opens and the status already held is returned.
    /// </summary>
    private async Task<TypeConsentStatus> RequestPrivacyOptions() => _serviceConsentPolicy.ArePrivacyOptionsRequired()
        ? (await _serviceConsentPolicy.ShowPrivacyOptions()).ConsentStatus
        : _serviceConsentPolicy.GetConsentStatus();

    private void SetStatus(TypeConsentStatus status)
    {
        ConsentStatus = status;
        // Set before the event, so that a listener reads a value that fits the new status.
        IsConsentRequired = status is TypeConsentStatus.Required or TypeConsentStatus.Obtained;
        OnConsentStatusChangedEvent?.Invoke();
    }

    private static async Task SendAnalyticsApplovinConsentData()
    {
        // The order matters: each Instance is read only after IsNull has ruled out a missing one.
        // The consent is read after the ads are initialized, so the report reflects the ad service
        // at that time.
        await Wait.Until(static () => !AdsManager.IsNull && AdsManager.Instance.IsInitialized && !AnalyticsController.IsNull);
        AnalyticsController.Instance.SetApplovinConsent(ConsentConsumerApplovinService.GetStatusConsentAccept());
    }
}
