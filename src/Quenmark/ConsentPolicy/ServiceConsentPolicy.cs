/*
 * Passes each call on to the provider that matches the player's current place. Provider is worked
 * out anew for every call, and when it is null the callers get a neutral answer: Unknown, or false
 * for the privacy options. Only the reset skips this choice.
 */
using Quenmark.ConsentPolicy.Core.Types;
using Quenmark.Location;

namespace Quenmark.ConsentPolicy.Core;

/// <param name="providerUserGeoLocation">Where the player is may change between two calls.</param>
/// <param name="providersConsent">The first one that is responsible answers.</param>
public sealed class ServiceConsentPolicy(IProviderUserGeoLocation providerUserGeoLocation, IReadOnlyList<IProviderConsentPolicy> providersConsent)
    : IServiceConsentPolicy
{
    /// <summary>
    /// A finished task can be awaited any number of times, so one instance serves all calls.
    /// </summary>
    private static readonly Task<ResultConsentPolicy> NobodyIsResponsible =
        Task.FromResult(new ResultConsentPolicy("", TypeConsentStatus.Unknown));

    /// <summary>
    /// Null when the place is missing or empty, or when no provider accepts it. List order decides
    /// between several matches.
    /// </summary>
    private IProviderConsentPolicy? Provider => providerUserGeoLocation.UserGeoLocation is { IsEmpty: false } location
        ? providersConsent.FirstOrDefault(provider => provider.CanProvideConsentFlow(location))
        : null;

    public Task<ResultConsentPolicy> UpdateConsentInformation() => Provider?.UpdateConsentInformation() ?? NobodyIsResponsible;

    public Task<ResultConsentPolicy> RequestConsent() => Provider?.RequestConsent() ?? NobodyIsResponsible;

    public bool ArePrivacyOptionsRequired() => Provider?.ArePrivacyOptionsRequired() == true;

    public Task<ResultConsentPolicy> ShowPrivacyOptions() => Provider?.ShowPrivacyOptions() ?? NobodyIsResponsible;

    public TypeConsentStatus GetConsentStatus() => Provider?.GetConsentStatus() ?? TypeConsentStatus.Unknown;

    public void ResetUserConsent()
    {
        // A player who has moved may have given consent through a provider that no longer matches,
        // so Provider is not used.
        foreach (IProviderConsentPolicy provider in providersConsent)
        {
            provider.ResetUserConsent();
        }
    }
}
