using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services;

namespace Norvale.RemoteConfig;

/// <summary>The button of the game screen that pays for watching an ad.</summary>
[RemoteConfigSetting("nv_game_screen_rewarded_video_settings", LocalePath = "Ads")]
public sealed class GameScreenRewardedButtonSettings : BaseRemoteConfigSettingsGeneric<GameScreenRewardedButtonSettings>
{
    /// <summary>The number of the first level that has it.</summary>
    [Required] public int UnlockLevel;

    /// <summary><see cref="Infinity"/> is no limit.</summary>
    [Required] public int NumberUsesPerLevel;

    [Required, MinLength(1), MaxLength(1)] public List<StoreContainer> Rewards = [];

    [Required] public TutorialInfo Tutorial = new();

    public const int Infinity = -1;

    private const string ConfirmationKey = "_RewCoinsButtonConfirmationShown";
    private const string ClickedKey = "_RewCoinsButtonClicked";

    [JsonIgnore]
    public bool Unlocked => PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel.ChaptersUnlockedLevelId + 1 >= UnlockLevel;

    [JsonIgnore]
    public bool AreRewardedAllowed => NumberUsesPerLevel == Infinity || RewardsPerLevelReceived < NumberUsesPerLevel;

    [JsonIgnore]
    public int RewardsPerLevelReceived
    {
        get => DataServices.Local.GetInt(ReceivedKey);
        set => DataServices.Local.SetInt(ReceivedKey, value);
    }

    [JsonIgnore]
    public bool IsConfirmationDialogShown
    {
        get => DataServices.Local.GetBool(ConfirmationKey);
        set => DataServices.Local.SetBool(ConfirmationKey, value);
    }

    [JsonIgnore]
    public bool IsRewardedClicked
    {
        get => DataServices.Local.GetBool(ClickedKey);
        set => DataServices.Local.SetBool(ClickedKey, value);
    }

    private static string ReceivedKey => $"_RewCoinsButtonRewReceived_{GameScreenHelper.SelectedLevelType}";

    public void RewardReceived() => RewardsPerLevelReceived++;

    public void ResetRewardsPerLevelReceivedValue() => RewardsPerLevelReceived = 0;

    protected override bool IsConfigValidInternal(GameScreenRewardedButtonSettings config, List<string> errors)
    {
        if (config.Rewards.Count == 1)
        {
            return true;
        }
        errors.Add("The button needs one reward.");
        return false;
    }

    protected override void ApplyNewConfigData(GameScreenRewardedButtonSettings config)
    {
        RefuseUnlessValid(config);
        UnlockLevel = config.UnlockLevel;
        NumberUsesPerLevel = config.NumberUsesPerLevel;
        Rewards = config.Rewards;
        Tutorial = config.Tutorial;
    }
}
