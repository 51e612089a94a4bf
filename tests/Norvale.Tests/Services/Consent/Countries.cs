using Norvale.Services.Consent;
using Quenmark.Location;

namespace Norvale.Tests;

internal static class Countries
{
    /// <summary>The same settings for a player who is there, and who may have to agree to the terms of use.</summary>
    public static ConsentPolicySettings In(this ConsentPolicySettings settings, string country, params string[] termsOfUse) => settings with
    {
        Location = settings.Location with { DefaultUserGeoLocation = new ModelUserGeoLocation(country, "") },
        TermsOfUse = new ConfigConsentPolicyTermsUse(termsOfUse),
    };
}
