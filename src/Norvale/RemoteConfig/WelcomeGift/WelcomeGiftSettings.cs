using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_welcome_gift_settings")]
public sealed class WelcomeGiftSettings : BaseRemoteConfigSettingsGeneric<WelcomeGiftSettings>
{
    [Required] public bool Enabled;

    /// <summary>The id of the level before which the player gets it.</summary>
    [Required, LevelNumber] public int ShowWelcomeGiftLevel;

    [Required, MinLength(1)] public List<StoreContainer> Rewards = [];
}
