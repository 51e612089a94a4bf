using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;
using SkiaSharp;

namespace Norvale.RemoteConfig;

/// <summary>The wheel, its eight slots, and how often it turns.</summary>
[RemoteConfigSetting("nv_wheel_of_fortune_settings", LocalePath = "Offers")]
public sealed class WheelOfFortuneSettings : BaseRemoteConfigSettingsGeneric<WheelOfFortuneSettings>
{
    private const int SlotsCount = 8;

    [Required] public bool Enabled;

    /// <summary>The id of the level that opens it.</summary>
    [Required, LevelNumber] public int UnlockLevelId;

    /// <summary>For each cycle.</summary>
    [Required] public int MaxFreeSpins;

    /// <summary>-1 is no limit.</summary>
    [Required] public int MaxRewardedSpinsAfterFreeSpins;

    /// <summary>The length of a cycle.</summary>
    [Required] public TimeSpan AllFreeSpinsRecoveryTimer;

    [Required] public TimeSpan WheelSpinAnimationTime;

    /// <summary>How a slot looks after each of its wins.</summary>
    [Required, MinLength(1)] public List<WheelOfFortuneSlotBoostLevelAppearanceInfo> SlotBoostLevelAppearance = [];

    /// <summary>Where the first spins of a new player land: indices of slots.</summary>
    [Required] public List<int> TutorialRewardsForFirstRecoveryCycle = [];

    [Required, MinLength(SlotsCount), MaxLength(SlotsCount), HasWebFiles] public List<WheelOfFortuneSlotInfo> Slots = [];

    public int RouletteSectorsCount;

    [JsonIgnore] public WebFilesContainer? WebFilesContainer;

    protected override Task UpdateInternal()
    {
        this.LoadPictures($"{Key}: The wheel does not come");
        return Task.CompletedTask;
    }

    protected override bool IsConfigValidInternal(WheelOfFortuneSettings config, List<string> errors)
    {
        if (!config.Enabled || (config.Slots.Count == SlotsCount && config.SlotBoostLevelAppearance.Count > 0))
        {
            return true;
        }
        errors.Add($"The wheel needs {SlotsCount} slots, and a look for them.");
        return false;
    }

    protected override void ApplyNewConfigData(WheelOfFortuneSettings config)
    {
        TakeFields(config);
        TutorialRewardsForFirstRecoveryCycle = config.TutorialRewardsForFirstRecoveryCycle.ConvertAll(static slot => slot - 1);
    }
}

/// <summary>A slot of the wheel, as it is configured or as it is now.</summary>
public sealed class WheelOfFortuneSlotInfo
{
    [Required] public RewardAnalyticsInfo Analytics = new();

    /// <summary>Its weight beside the other slots.</summary>
    [Required] public int DropChance;

    [Required, HasWebFiles] public RewardItem Reward = new();

    /// <summary>What each win does to the amounts.</summary>
    public SettingsComponentMapGeneric<IRewardAmountBoosterComponent>? RewardAmountBoostComponents;

    public int CurrentBoostLevel;

    public override string ToString() => $"Id:{Analytics.Id}-DropChance:{DropChance}";
}

public sealed class WheelOfFortuneSlotBoostLevelAppearanceInfo
{
    [Required, ColorText] public string SlotTextOutlineColor = "";

    [ColorText] public string? SlotRimColor;

    [JsonIgnore]
    public SKColor SlotTextOutlineColorConverted => Convert(SlotTextOutlineColor);

    [JsonIgnore]
    public SKColor SlotRimColorConverted => Convert(SlotRimColor);

    private static SKColor Convert(string? color) => string.IsNullOrEmpty(color) ? SKColor.Empty : color.ToColor();
}
