using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>The button under a completed level that pays for watching an ad.</summary>
[RemoteConfigSetting("nv_rewarded_button_final_screen_settings")]
public sealed class RewardedButtonFinalScreenSettings : BaseRemoteConfigSettingsGeneric<RewardedButtonFinalScreenSettings>
{
    [Required] public bool Enabled;

    /// <summary>The id of the first level with the button.</summary>
    [Required, LevelNumber] public int UnlockLevel;

    [Required] public StoreContainer RewardValue = new();

    /// <summary>Whether it may offer more.</summary>
    [Required] public bool IncreaserEnabled;

    /// <summary>That more is then the small gift's reward, not <see cref="IncreaseRewardValue"/>.</summary>
    [Required] public bool IncreaseByProgressBarSmallGift;

    [Required] public StoreContainer IncreaseRewardValue = new();

    protected override bool IsConfigValidInternal(RewardedButtonFinalScreenSettings config, List<string> errors)
    {
        if (!config.IncreaserEnabled || config.RewardValue.Type == config.IncreaseRewardValue.Type)
        {
            return true;
        }
        errors.Add("IncreaserEnabled is enabled, but RewardValue and IncreaseRewardValue types are different");
        return false;
    }
}
