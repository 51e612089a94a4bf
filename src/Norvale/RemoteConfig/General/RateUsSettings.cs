using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_rate_us_settings")]
public sealed class RateUsSettings : BaseRemoteConfigSettingsGeneric<RateUsSettings>
{
    /// <summary>The id of the level after which the player may be asked.</summary>
    [Required, LevelNumber] public int CompletedLevel;

    /// <summary>How long the question waits after a "later".</summary>
    [Required] public TimeSpan LateTime;

    [Required] public string AndroidStoreLink = "";

    [Required] public string IOSStoreLink = "";

    [JsonIgnore]
    public string StoreLink => AndroidStoreLink;
}
