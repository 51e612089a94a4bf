using Newtonsoft.Json;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Json;
using Quenmark.DataServices;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.GameLogicModules;

/// <summary>What is remembered of the wheel.</summary>
public sealed class WheelOfFortuneLogicModuleData
{
    private static IDataService Storage => DataServices.Local;

    private static WheelOfFortuneSettings Settings => GameSettings.Instance.WheelOfFortuneSettings;

    /// <summary>The player has used a spin at some time.</summary>
    public bool HasSpinsCount => Storage.Has(LocalPrefsKeys.WheelOfFortuneSpinsCount);

    /// <summary>Free spins left.</summary>
    public int SpinsCount
    {
        get => Storage.GetInt(LocalPrefsKeys.WheelOfFortuneSpinsCount, Settings.MaxFreeSpins);
        set => Storage.SetInt(LocalPrefsKeys.WheelOfFortuneSpinsCount, Math.Max(value, 0));
    }

    public WheelOfFortuneRewardedSpinsData RewardedSpins
    {
        get => (field ??= Storage.GetObject<WheelOfFortuneRewardedSpinsData>(LocalPrefsKeys.WheelOfFortuneRewardedSpinsData)) ?? AllRewardedSpins;
        set => Storage.SetObject(LocalPrefsKeys.WheelOfFortuneRewardedSpinsData, field = value);
    }

    /// <summary>Null until a win has changed the configured ones.</summary>
    public WheelOfFortuneSlotsData? ActualRewardsSlots
    {
        get => field ??= LoadSlots();
        set => Storage.SetObject(LocalPrefsKeys.WheelOfFortuneActualRewardsSlotsData, field = value);
    }

    public WheelOfFortuneTutorialData? Tutorial
    {
        get => field ??= Storage.GetObject<WheelOfFortuneTutorialData>(LocalPrefsKeys.WheelOfFortuneTutorialData);
        set => Storage.SetObject(LocalPrefsKeys.WheelOfFortuneTutorialData, field = value);
    }

    /// <summary>Null between the cycles.</summary>
    public WheelOfFortuneFreeSpinsRecoveryCycleInfo? RecoveryCycle
    {
        get => field ??= Storage.GetObject<WheelOfFortuneFreeSpinsRecoveryCycleInfo>(LocalPrefsKeys.WheelOfFortuneFreeSpinsRecoveryCycleData);
        set => Storage.SetObject(LocalPrefsKeys.WheelOfFortuneFreeSpinsRecoveryCycleData, field = value);
    }

    public bool IsDialogShowedOnPlacementsAfterSpinsRecovery
    {
        get => Storage.GetBool(LocalPrefsKeys.WheelOfFortuneIsDialogShowedOnPlacementsAfterSpinsRecovery, true);
        set => Storage.SetBool(LocalPrefsKeys.WheelOfFortuneIsDialogShowedOnPlacementsAfterSpinsRecovery, value);
    }

    /// <summary>As at the start of a cycle.</summary>
    public static WheelOfFortuneRewardedSpinsData AllRewardedSpins =>
        new() { MaxSpins = Settings.MaxRewardedSpinsAfterFreeSpins, SpinsLeft = Settings.MaxRewardedSpinsAfterFreeSpins };

    private static WheelOfFortuneSlotsData? LoadSlots()
    {
        var slots = Storage.GetObject<WheelOfFortuneSlotsData>(LocalPrefsKeys.WheelOfFortuneActualRewardsSlotsData);
        slots?.CollectWebFilesAndStartLoad();
        return slots;
    }
}

/// <summary>A cycle keeps the length that it began with.</summary>
public sealed class WheelOfFortuneFreeSpinsRecoveryCycleInfo
{
    public TimeSpan AllFreeSpinsRecoveryTimerDuration;
}

/// <summary>Spins for watching an ad.</summary>
public sealed class WheelOfFortuneRewardedSpinsData
{
    /// <summary>In the whole cycle; -1 is no limit.</summary>
    public int MaxSpins;

    public int SpinsLeft;
}

/// <summary>The slots as the wins of this cycle have left them, and as they were when it began.</summary>
public sealed class WheelOfFortuneSlotsData
{
    [HasWebFiles] public List<WheelOfFortuneSlotInfo> Slots = [];

    [HasWebFiles] public List<WheelOfFortuneSlotInfo> SlotsInitialState = [];

    [JsonIgnore] public WebFilesContainer? WebFilesContainer;

    [JsonConstructor]
    private WheelOfFortuneSlotsData()
    {
    }

    public WheelOfFortuneSlotsData(List<WheelOfFortuneSlotInfo> slots) => (Slots, SlotsInitialState) = (slots, JsonTools.JsonDeepCopy(slots));
}

/// <summary>What a new player sees of the wheel only once.</summary>
public sealed class WheelOfFortuneTutorialData
{
    /// <summary>Where the next spins land: indices of slots.</summary>
    public List<int> TutorialRewardsForFirstRecoveryCycle = [];

    public int TutorialRewardsForFirstRecoveryCycleCountOnStart;

    public bool ShowedTutorialIconFlyAnimationOnMainScreen;

    public bool DialogShowedFirstTimeTutorialStep;

    public static WheelOfFortuneTutorialData For(IEnumerable<int> slots)
    {
        List<int> list = [.. slots];
        return new WheelOfFortuneTutorialData
        {
            TutorialRewardsForFirstRecoveryCycle = list,
            TutorialRewardsForFirstRecoveryCycleCountOnStart = list.Count,
        };
    }
}
