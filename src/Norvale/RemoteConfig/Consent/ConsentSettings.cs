using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_consent_settings", LocalePath = "Security")]
public sealed class ConsentSettings : BaseRemoteConfigSettingsGeneric<ConsentSettings>
{
    /// <summary>The days after which the player is asked again for a consent that the ad service has lost.</summary>
    [Required] public int ConsentDelayDays;
}
