namespace Norvale.Services.Consent;

public interface IConfigConsentPolicyTermsUse
{
    /// <summary>Countries whose players must agree to the terms of use, written as the location service writes them.</summary>
    IReadOnlyCollection<string> ForceCountries { get; }
}
