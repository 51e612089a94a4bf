/*
 * Pairs an error's code with its message; null means success.
 */
namespace Platform.Consent;

public sealed record ConsentError(int Code, string Message);
