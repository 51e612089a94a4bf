using Kiln;
using Newtonsoft.Json;
using Quenmark.ConsentPolicy.Core;
using Quenmark.Location;

namespace Norvale.Services.Consent;

/// <summary>Where players are, and what they are asked there.</summary>
public sealed record ConsentPolicySettings(ConfigUserGeoLocation Location, ConfigConsentPolicy Policy, ConfigConsentPolicyTermsUse TermsOfUse)
{
    private const string Path = "GameData/ConsentPolicySettings";

    public static ConsentPolicySettings Load() => JsonConvert.DeserializeObject<ConsentPolicySettings>(
        Host.Current.Packaged.ReadText(Path) ?? throw new FileNotFoundException($"{Path} is not packaged."))!;
}
