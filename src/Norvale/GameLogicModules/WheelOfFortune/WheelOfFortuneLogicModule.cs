/*
 * Answers what the wheel's icon and dialog may show, and supplies the slots, texts and tutorial
 * state. Nearly all answers are computed on each read from the stored data and the current
 * settings, so they follow a spin or a settings update by themselves. Initialize starts or resumes
 * the recovery timer and tries again on each settings update.
 */
using System.Globalization;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Json;
using Norvale.Services.Localization;
using Norvale.Services.Segmentation;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.GameLogicModules;

/// <summary>
/// The wheel of fortune: some free spins, then some for watching an ad, then a wait until all come back. A slot that has won
/// pays more for the rest of such a cycle.
/// </summary>
public sealed partial class WheelOfFortuneLogicModule : IGameLogicModule
{
    /// <summary>
    /// Compared with MaxSpins, not with the spins left.
    /// </summary>
    public const int ValueOfInfinityUseAmount = -1;

    private readonly WheelOfFortuneLogicModuleData _data = new();

    /// <summary>A spin has left none for this cycle.</summary>
    public event Action? OnAllSpinsAreSent;

    /// <summary>
    /// Raised at the end of a recovery, after the spins have been refilled.
    /// </summary>
    public event Action? OnAllSpinsAreRecovered;

    /// <summary>The wheel's icon on the main screen, while it shows.</summary>
    public Node? EntryDialogIconTransform { get; private set; }

    public bool IsMechanicActive => Settings.Enabled && UnlockedByLevel && AllSlotsImagesAreLoaded;

    public bool IsEntryIconActive => IsMechanicActive;

    public static bool UnlockedByLevel => GameLevelData.Current.ChaptersUnlockedLevelId >= Settings.UnlockLevelId;

    /// <summary>
    /// Either the remembered slots or the configured ones suffice. A missing container counts as
    /// not loaded.
    /// </summary>
    public bool AllSlotsImagesAreLoaded =>
        _data.ActualRewardsSlots?.WebFilesContainer?.AllDataLoaded() == true || Settings.WebFilesContainer?.AllDataLoaded() == true;

    public int FreeSpinsLeft => _data.SpinsCount;

    public bool AllFreeSpinsAreSent => _data.SpinsCount < 1;

    /// <summary>
    /// Without a limit this stays false, whatever SpinsLeft holds.
    /// </summary>
    public bool AllRewardedSpinsAreSent => _data.RewardedSpins.SpinsLeft == 0 && !RewardedSpinCanBeUsedIndefinitely;

    public bool AllSpinsAreSent => AllFreeSpinsAreSent && AllRewardedSpinsAreSent;

    public bool RewardedSpinCanBeUsedIndefinitely => _data.RewardedSpins.MaxSpins == ValueOfInfinityUseAmount;

    public bool IsFreeSpinButtonActive => !AllFreeSpinsAreSent;

    /// <summary>
    /// Spins for ads open up only after the free ones: with 1 free and 2 for ads this is false,
    /// with 0 and 2 true, with 0 and 0 false.
    /// </summary>
    public bool IsRewardedSpinButtonActive => AllFreeSpinsAreSent && !AllRewardedSpinsAreSent;

    /// <summary>
    /// The timer starts as soon as one free spin is missing, so its existence alone does not mean
    /// that the wheel is used up.
    /// </summary>
    public bool NeedShowTimerOnEntryIcon => IsMechanicActive && AllSpinsAreSent && _freeSpinsRecoveryTimer is not null;

    /// <summary>
    /// Never true together with NeedShowTimerInDialogOnLockedButton, which needs the spins for ads
    /// to be gone too.
    /// </summary>
    public bool NeedShowTimerInDialogUnderWheel => IsRewardedSpinButtonActive && _freeSpinsRecoveryTimer is not null;

    public bool NeedShowTimerInDialogOnLockedButton => AllSpinsAreSent;

    /// <summary>Null while no spin is missing.</summary>
    public ITimer? FreeSpinsRecoveryTimer => CanActivateFreeSpinsRecovery ? _freeSpinsRecoveryTimer : null;

    /// <summary>The first time, the wheel flies from its dialog into its icon, to show where it lives.</summary>
    public bool NeedShowTutorialIconFlyAnimationOnMainScreen =>
        ScreensRouter.Instance.CurrentScreen == AppScreenType.Main
        && EntryDialogIconTransform is not null
        && !GetTutorialData().ShowedTutorialIconFlyAnimationOnMainScreen;

    public bool IsDialogShowedOnPlacementsAfterSpinsRecovery => _data.IsDialogShowedOnPlacementsAfterSpinsRecovery;

    private static WheelOfFortuneSettings Settings => GameSettings.Instance.WheelOfFortuneSettings;

    private static ILocalizationController Texts => Localization.Instance.Controller;

    public Task Initialize()
    {
        TryStartFreeSpinsRecoveryTimer();
        // New settings can raise the maximum above the spins left, which makes a wait necessary.
        GameSettings.OnUpdate += TryStartFreeSpinsRecoveryTimer;
        // A delegate, so that the flag is read at each query and not fixed at startup.
        Segment.Instance.IsWheelShowed = () => IsDialogShowedOnPlacementsAfterSpinsRecovery;
        return Task.CompletedTask;
    }

    public Task FinalInitialize() => Task.CompletedTask;

    /// <summary>The slots as the player finds them. They are remembered with the first win.</summary>
    public WheelOfFortuneSlotsData GetActualRewardsSlotsData()
    {
        if (_data.ActualRewardsSlots is { } actual)
        {
            return actual;
        }
        // The copy is essential: a win raises the reward amounts in place, which would otherwise
        // change the settings themselves.
        WheelOfFortuneSlotsData configured = new(JsonTools.JsonDeepCopy(Settings.Slots));
        configured.CollectWebFilesAndStartLoad();
        return configured;
    }

    /// <summary>
    /// Levels past the end use the last entry: with 3 entries, levels 2 and 7 both give index 2.
    /// The list must not be empty.
    /// </summary>
    public static WheelOfFortuneSlotBoostLevelAppearanceInfo GetCurrentBoostLevelSlotAppearanceInfo(int boostLevel) =>
        Settings.SlotBoostLevelAppearance[Math.Min(boostLevel, Settings.SlotBoostLevelAppearance.Count - 1)];

    /// <summary>
    /// A single reward shows its amount. Several, or none, show a multiplier instead: boost level 2
    /// gives "3x".
    /// </summary>
    public static string GetSlotRewardAmountText(WheelOfFortuneSlotInfo slot) => slot.Reward.Rewards is [StoreContainer reward]
        ? reward.Amount.ToString(CultureInfo.InvariantCulture)
        : string.Create(CultureInfo.InvariantCulture, $"{slot.CurrentBoostLevel + 1}x");

    /// <summary>
    /// Shows the spins used, not those left: 3 left of 5 gives 2 and 5.
    /// </summary>
    public string GetRewardedButtonText()
    {
        WheelOfFortuneRewardedSpinsData spins = _data.RewardedSpins;
        return RewardedSpinCanBeUsedIndefinitely
            ? Texts.Get(LocalizationKeys.DialogWheelOfFortuneButtonSpinRewardedInfinityKey)
            : Texts.GetFormatted(LocalizationKeys.DialogWheelOfFortuneButtonSpinRewardedKey, spins.MaxSpins - spins.SpinsLeft, spins.MaxSpins);
    }

    /// <summary>
    /// Created from the settings on first use and stored at once, so later changes to the
    /// configured tutorial do not alter it.
    /// </summary>
    public WheelOfFortuneTutorialData GetTutorialData() =>
        _data.Tutorial ??= WheelOfFortuneTutorialData.For(Settings.TutorialRewardsForFirstRecoveryCycle);

    /// <summary>
    /// Changing the object from GetTutorialData does not store it; this call does.
    /// </summary>
    public void SetTutorialData(WheelOfFortuneTutorialData data) => _data.Tutorial = data;

    public void OnDialogShowed()
    {
        WheelOfFortuneTutorialData tutorial = GetTutorialData();
        // The stored flag limits the analytics step to the first showing.
        if (!tutorial.DialogShowedFirstTimeTutorialStep)
        {
            AnalyticsController.Instance.TrackGlobalTutorialStep("dialog_show_wheel_fortune");
            tutorial.DialogShowedFirstTimeTutorialStep = true;
            SetTutorialData(tutorial);
        }
    }

    /// <summary>
    /// The end of the next recovery resets this.
    /// </summary>
    public void MarkThatDialogShowedOnPlacementsAfterSpinsRecovery() => _data.IsDialogShowedOnPlacementsAfterSpinsRecovery = true;

    public void MarkTutorialIconFlyAnimationOnMainScreenAsShowed()
    {
        WheelOfFortuneTutorialData tutorial = GetTutorialData();
        tutorial.ShowedTutorialIconFlyAnimationOnMainScreen = true;
        SetTutorialData(tutorial);
    }

    public void RegisterEntryIconDialogTransform(Node transform) => EntryDialogIconTransform = transform;

    public void UnregisterEntryIconDialogTransform() => EntryDialogIconTransform = null;
}
