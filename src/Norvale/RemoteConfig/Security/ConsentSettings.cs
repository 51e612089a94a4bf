using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_consent_settings", LocalePath = "Security")]
public sealed class ConsentSettings : BaseRemoteConfigSettingsGeneric<ConsentSettings>
{
    /// <summary>After so many days, a consent that the ads have lost is asked for again.</summary>
    [Required] public int ConsentDelayDays;

    protected override void ApplyNewConfigData(ConsentSettings config) => ConsentDelayDays = config.ConsentDelayDays;
}
