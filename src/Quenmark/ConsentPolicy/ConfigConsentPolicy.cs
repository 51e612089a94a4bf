/*
 * Carries the under-age tag as an immutable value that compares by content.
 */
namespace Quenmark.ConsentPolicy.Core;

public sealed record ConfigConsentPolicy(bool TagForUnderAgeOfConsent) : IConfigConsentPolicy;
