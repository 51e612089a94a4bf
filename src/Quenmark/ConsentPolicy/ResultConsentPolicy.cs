using Quenmark.ConsentPolicy.Core.Types;

namespace Quenmark.ConsentPolicy.Core;

/// <param name="KeyProvider">Who answered; empty when nobody is responsible.</param>
/// <param name="ConsentStatus">How the player stands now.</param>
/// <param name="ErrorCode">0 without an error.</param>
/// <param name="ErrorMessage">Null without an error.</param>
public readonly record struct ResultConsentPolicy(string KeyProvider, TypeConsentStatus ConsentStatus, int ErrorCode = 0, string? ErrorMessage = null);
