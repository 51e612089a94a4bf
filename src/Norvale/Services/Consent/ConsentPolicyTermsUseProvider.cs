using Norvale.Data;
using Norvale.Dialogs;
using Quenmark.ConsentPolicy.Core;
using Quenmark.ConsentPolicy.Core.Types;
using Quenmark.Location;

namespace Norvale.Services.Consent;

/// <summary>Asks for agreement to the terms of use, once, in the countries that want it.</summary>
/// <param name="keyProvider">Its name in results.</param>
/// <param name="configConsentPolicyTermsUse">The countries.</param>
/// <param name="makeDialog">Most players never see the panel, so it is made when it is needed.</param>
/// <param name="providerUserGeoLocation">Knows the player's country.</param>
public sealed class ConsentPolicyTermsUseProvider(
    string keyProvider,
    IConfigConsentPolicyTermsUse configConsentPolicyTermsUse,
    Func<TermsOfUseDialogController> makeDialog,
    IProviderUserGeoLocation providerUserGeoLocation) : IProviderConsentPolicy
{
    private static ConsentData Data => PlayerInventory.Instance.LocalPlayerData.ConsentData;

    public string GetKeyProvider() => keyProvider;

    public bool CanProvideConsentFlow(IModelUserGeoLocation location) =>
        configConsentPolicyTermsUse.ForceCountries.Contains(location.CountryCode) && GetConsentStatus() != TypeConsentStatus.Obtained;

    public async Task<ResultConsentPolicy> UpdateConsentInformation()
    {
        await providerUserGeoLocation.LoadUserLocationRemote();
        return Describe();
    }

    public async Task<ResultConsentPolicy> RequestConsent()
    {
        await ShowDialogTermsUse();
        Data.IsTermsUseConfirm = true;
        return Describe();
    }

    public TypeConsentStatus GetConsentStatus() => Data.IsTermsUseConfirm ? TypeConsentStatus.Obtained : TypeConsentStatus.Required;

    public bool ArePrivacyOptionsRequired() => false;

    public Task<ResultConsentPolicy> ShowPrivacyOptions() => throw new NotSupportedException("The terms of use leave no choice.");

    /// <summary>Players agree to the terms once and for all.</summary>
    public void ResetUserConsent()
    {
    }

    public async Task ShowDialogTermsUse()
    {
        TermsOfUseDialogController dialog = makeDialog();
        await dialog.ShowDialog();
        dialog.Destroy();
    }

    private ResultConsentPolicy Describe() => new(keyProvider, GetConsentStatus());
}
