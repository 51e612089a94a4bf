using Quenmark.ConsentPolicy.Core.Types;
using Quenmark.Location;

namespace Quenmark.ConsentPolicy.Core;

/// <summary>One way to get a player's consent.</summary>
public interface IProviderConsentPolicy
{
    /// <summary>Whether it is responsible for players at this place.</summary>
    bool CanProvideConsentFlow(IModelUserGeoLocation location);

    Task<ResultConsentPolicy> UpdateConsentInformation();

    Task<ResultConsentPolicy> RequestConsent();

    TypeConsentStatus GetConsentStatus();

    bool ArePrivacyOptionsRequired();

    Task<ResultConsentPolicy> ShowPrivacyOptions();

    void ResetUserConsent();
}
