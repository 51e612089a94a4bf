using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A cell that opens for watching an ad.</summary>
[RemoteConfigSetting("nv_reward_hint_in_cell_settings")]
public sealed class RewardHintInCellSettings : BaseRemoteConfigSettingsGeneric<RewardHintInCellSettings>
{
    [Required] public bool Enabled;

    /// <summary>The id of the first level that has such cells.</summary>
    [Required, LevelNumber] public int UnlockLevel;

    [Required] public TimeSpan Cooldown;

    /// <summary>They come only when no more words than these are missing.</summary>
    [Required] public int UnguessedWords;

    [Required] public int OneUseHintRewardPerLevel;
}
