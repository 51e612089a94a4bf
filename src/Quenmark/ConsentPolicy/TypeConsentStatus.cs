namespace Quenmark.ConsentPolicy.Core.Types;

public enum TypeConsentStatus
{
    /// <summary>Nobody was asked yet, or asking failed.</summary>
    Error = 0,
    Unknown = 1,
    NotRequired = 2,
    Required = 3,
    Obtained = 4,
}
