/*
 * Forwards consent questions to the consent service and translates its replies. Each asynchronous
 * call awaits the service and hands the error, or null, to Describe, which builds the result.
 * Nothing is cached here: the status is read from the service whenever it is needed.
 */
using Platform.Consent;
using Quenmark.ConsentPolicy.Core.Types;
using Quenmark.Location;

namespace Quenmark.ConsentPolicy.Core;

/// <summary>Leaves everything to the consent service, for players anywhere.</summary>
public sealed class ProviderConsentPolicyGoogle(string keyProvider, IConfigConsentPolicy configConsentPolicy, IConsentService service) : IProviderConsentPolicy
{
    /// <summary>
    /// Where the first responsible provider answers, those listed after this one are never chosen.
    /// </summary>
    public bool CanProvideConsentFlow(IModelUserGeoLocation location) => true;

    public async Task<ResultConsentPolicy> UpdateConsentInformation() => Describe(await service.Update(configConsentPolicy.TagForUnderAgeOfConsent));

    public async Task<ResultConsentPolicy> RequestConsent() => Describe(await service.ShowFormIfRequired());

    /// <summary>
    /// A state without its own case here counts as Error.
    /// </summary>
    public TypeConsentStatus GetConsentStatus() => service.State switch
    {
        ConsentState.Unknown => TypeConsentStatus.Unknown,
        ConsentState.NotRequired => TypeConsentStatus.NotRequired,
        ConsentState.Required => TypeConsentStatus.Required,
        ConsentState.Obtained => TypeConsentStatus.Obtained,
        _ => TypeConsentStatus.Error,
    };

    public bool ArePrivacyOptionsRequired() => service.ArePrivacyOptionsRequired;

    public async Task<ResultConsentPolicy> ShowPrivacyOptions() => Describe(await service.ShowPrivacyOptions());

    public void ResetUserConsent() => service.Reset();

    /// <summary>
    /// Runs after the await, so a success reports the state the service holds by then. A failure
    /// reports Error, whatever that state is.
    /// </summary>
    private ResultConsentPolicy Describe(ConsentError? error) => error is null
        ? new ResultConsentPolicy(keyProvider, GetConsentStatus())
        : new ResultConsentPolicy(keyProvider, TypeConsentStatus.Error, error.Code, error.Message);
}
