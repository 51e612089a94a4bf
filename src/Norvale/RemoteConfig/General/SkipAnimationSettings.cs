using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_skip_animation_settings")]
public sealed class SkipAnimationSettings : BaseRemoteConfigSettingsGeneric<SkipAnimationSettings>
{
    /// <summary>The id of the first level after which the animations can be skipped.</summary>
    [Required, LevelNumber] public int FinalScreenUnlockLevelId;
}
