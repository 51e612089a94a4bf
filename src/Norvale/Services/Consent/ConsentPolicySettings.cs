/*
 * Reads the packaged JSON at one fixed path into a single record that joins the location, consent
 * policy and terms-of-use configuration. Nothing is kept here between calls to Load.
 */
using Kiln;
using Quenmark.ConsentPolicy.Core;
using Quenmark.Location;
using QuenMark.Utils;

namespace Norvale.Services.Consent;

/// <summary>Where players are, and what they are asked there.</summary>
public sealed record ConsentPolicySettings(ConfigUserGeoLocation Location, ConfigConsentPolicy Policy, ConfigConsentPolicyTermsUse TermsOfUse)
{
    private const string Path = "GameData/ConsentPolicySettings";

    public static ConsentPolicySettings Load() => Host.Current.Packaged.LoadJson<ConsentPolicySettings>(Path);
}
