/*
 * Holds one factory function for each dialog class, so that reading the list builds no dialog; a
 * dialog comes into being when its function is called, and each call makes a new one. The entries
 * carry no DialogType: a dialog names its own through GetKey, as SaveEnableDialogController does
 * with DialogType.SaveEnable. DialogsManager then asks its pool for dialogs by that type.
 */
using Norvale.Dialogs.Reward;
using Norvale.Services.Audio;
using QuenMark.Utils.Pool;

namespace Norvale.Dialogs;

/// <summary>
/// Every dialog of the game, as functions that make one. A new dialog also needs a <see cref="DialogType"/>, and a method in
/// <c>DialogsManager.Openers.cs</c> that opens it.
/// </summary>
public static class DialogTemplates
{
    /// <summary>
    /// The element type asks for a BasePoolItem, so a class that does not derive from it will not
    /// compile here. Settings that belong to a kind of dialog rather than to one showing, such as
    /// IsAutoClose or ShowSound, are given in the initializer, and so are in place before any
    /// opener's own initialization runs. The lambdas are static and can capture nothing, which
    /// keeps each new dialog independent of earlier calls.
    /// </summary>
    public static readonly IReadOnlyList<Func<BasePoolItem>> All =
    [
        static () => new BonusWordsDialogController(),
        static () => new ChancesDialogController(),
        static () => new ChapterCompleteDialog(),
        static () => new CheatPanelDialogController(),
        static () => new DictionaryDialogController(),
        static () => new ExitDialogController(),
        static () => new GameScreenRewardedButtonConfirmationDialogController(),
        static () => new HardLevelTutorialDialogController(),
        static () => new LanguageDialogController(),
        static () => new LevelCompleteDialogController { IsAutoClose = true },
        static () => new LiteLevelTutorialDialogController(),
        static () => new LoadingDialogController { IsAutoClose = true },
        static () => new LockScreenDialogController { IsAutoClose = true },
        static () => new NewChapterBackgroundDialog(),
        static () => new NoAdsPromoDialogController(),
        static () => new NoAdsPurchasedDialogController(),
        static () => new NotificationDialogController { IsAutoClose = true },
        static () => new OfflineModeDialogController(),
        static () => new PlacementOffersSetDialogController(),
        static () => new RateUsDialogController(),
        static () => new ReceiveItemsDialogController(),
        static () => new RewardedDialogController(),
        static () => new SaveDisableDialogController(),
        static () => new SaveEnableDialogController(),
        static () => new SettingsDialogController(),
        static () => new ShopDialogController(),
        static () => new ShopSalesDialog(),
        static () => new SimpleEventCatchElementsTutorialDialogController(),
        static () => new SimpleEventCollectWordsTutorialDialogController(),
        static () => new SimpleEventCompleteLevelsTutorialDialogController(),
        static () => new SimpleEventsChainOfTilesRewardsDialogController(),
        static () => new SimpleReceiveItemsDialogController(),
        static () => new TutorialDialogController(),
        static () => new WaitingDialogController { IsAutoClose = true },
        static () => new WelcomeGiftDialogController(),
        static () => new WheelOfFortuneDialogController { ShowSound = AudioActionType.DialogWheelOfFortuneOpen },
        static () => new WordDescriptionDialogController(),
    ];
}
