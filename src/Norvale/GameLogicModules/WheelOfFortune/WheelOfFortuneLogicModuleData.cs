using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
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
