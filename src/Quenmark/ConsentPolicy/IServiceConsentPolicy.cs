using Quenmark.ConsentPolicy.Core.Types;

namespace Quenmark.ConsentPolicy.Core;

/// <summary>Asks the provider that is responsible for the player's place.</summary>
public interface IServiceConsentPolicy
{
    Task<ResultConsentPolicy> UpdateConsentInformation();

    Task<ResultConsentPolicy> RequestConsent();

    bool ArePrivacyOptionsRequired();

    Task<ResultConsentPolicy> ShowPrivacyOptions();

    TypeConsentStatus GetConsentStatus();

    /// <summary>All providers forget, wherever the player is.</summary>
    void ResetUserConsent();
}
