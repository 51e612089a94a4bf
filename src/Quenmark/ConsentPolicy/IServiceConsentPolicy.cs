using Quenmark.ConsentPolicy.Core.Types;

namespace Quenmark.ConsentPolicy.Core;

/// <summary>Asks whoever is responsible where the player is.</summary>
public interface IServiceConsentPolicy
{
    Task<ResultConsentPolicy> UpdateConsentInformation();

    Task<ResultConsentPolicy> RequestConsent();

    bool ArePrivacyOptionsRequired();

    Task<ResultConsentPolicy> ShowPrivacyOptions();

    TypeConsentStatus GetConsentStatus();

    /// <summary>Everybody forgets, wherever the player is.</summary>
    void ResetUserConsent();
}
