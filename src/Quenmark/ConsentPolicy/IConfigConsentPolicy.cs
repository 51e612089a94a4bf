/*
 * Read-only consent setting that a provider passes to its consent service.
 */
namespace Quenmark.ConsentPolicy.Core;

public interface IConfigConsentPolicy
{
    bool TagForUnderAgeOfConsent { get; }
}
