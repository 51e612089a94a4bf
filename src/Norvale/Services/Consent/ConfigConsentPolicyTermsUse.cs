/*
 * Carries the ForceCountries collection; record equality compares lists or arrays in it by
 * reference, not by content.
 */
namespace Norvale.Services.Consent;

public sealed record ConfigConsentPolicyTermsUse(IReadOnlyCollection<string> ForceCountries) : IConfigConsentPolicyTermsUse;
