/*
 * Joins the configured rules of a rewarded ad button with the player's own state for it. The
 * fields hold the configuration; the properties are computed or go straight to local preferences,
 * and JsonIgnore keeps them out of the JSON. Unlocked and AreRewardedAllowed are separate
 * conditions, and neither checks the other. RewardReceived raises the count that
 * AreRewardedAllowed reads, and it stays raised until ResetRewardsPerLevelReceivedValue is called.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Services;

namespace Norvale.RemoteConfig;

/// <summary>The button of the game screen that pays for watching an ad.</summary>
[RemoteConfigSetting("nv_game_screen_rewarded_video_settings", LocalePath = "Ads")]
public sealed class GameScreenRewardedButtonSettings : BaseRemoteConfigSettingsGeneric<GameScreenRewardedButtonSettings>
{
    /// <summary>
    /// Only exactly -1 lifts the limit. With 0 or -2 even a count of 0 is not below it, so no
    /// reward is allowed.
    /// </summary>
    public const int Infinity = -1;

    /// <summary>The number of the first level that has it.</summary>
    [Required] public int UnlockLevel;

    /// <summary><see cref="Infinity"/> is no limit.</summary>
    [Required] public int NumberUsesPerLevel;

    [Required, MinLength(1), MaxLength(1)] public List<StoreContainer> Rewards = [];

    [Required] public TutorialInfo Tutorial = new();

    /// <summary>
    /// Adding 1 turns the level id into a level number: an UnlockLevel of 5 is met from id 4 on.
    /// </summary>
    [JsonIgnore]
    public bool Unlocked => GameLevelData.Current.ChaptersUnlockedLevelId + 1 >= UnlockLevel;

    [JsonIgnore]
    public bool AreRewardedAllowed => NumberUsesPerLevel == Infinity || RewardsPerLevelReceived < NumberUsesPerLevel;

    [JsonIgnore]
    public int RewardsPerLevelReceived
    {
        get => DataServices.Local.GetInt(LocalPrefsKeys.RewardedCoinsButtonRewardsPerLevelReceived);
        set => DataServices.Local.SetInt(LocalPrefsKeys.RewardedCoinsButtonRewardsPerLevelReceived, value);
    }

    [JsonIgnore]
    public bool IsConfirmationDialogShown
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.RewardedCoinsButtonConfirmationShown);
        set => DataServices.Local.SetBool(LocalPrefsKeys.RewardedCoinsButtonConfirmationShown, value);
    }

    [JsonIgnore]
    public bool IsRewardedClicked
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.RewardedCoinsButtonClicked);
        set => DataServices.Local.SetBool(LocalPrefsKeys.RewardedCoinsButtonClicked, value);
    }

    public void RewardReceived() => RewardsPerLevelReceived++;

    public void ResetRewardsPerLevelReceivedValue() => RewardsPerLevelReceived = 0;

    /// <summary>
    /// Judges the config passed in, not this instance. An empty list fails just as two rewards do,
    /// and the reason goes into errors.
    /// </summary>
    protected override bool IsConfigValidInternal(GameScreenRewardedButtonSettings config, List<string> errors)
    {
        if (config.Rewards.Count == 1)
        {
            return true;
        }
        errors.Add("The button needs one reward.");
        return false;
    }
}

/// <summary>When the button explains itself.</summary>
public sealed class TutorialInfo
{
    [Required] public bool ShowClickTutorial;

    [Required] public bool ShowConfirmationDialogTutorial;

    /// <summary>The number of the first level on which it may.</summary>
    [Required] public int MinTutorialLevelId;

    [Required] public int MaxTutorialLevelId;
}
