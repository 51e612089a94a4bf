/*
 * Gives callers a typed method for each kind of dialog, which pairs a DialogType with its class
 * and hands over the data that the dialog needs. The opening itself is left to ShowDialog, which
 * takes the dialog from the pool, runs the initialization callback and only then starts the show.
 * Its null result is passed on, so callers have to expect that nothing opened. The toast and the
 * spinner are also kept in fields, because later calls must find them again to close them or to
 * avoid a second one.
 */
using Kiln;
using Norvale.Dialogs.Reward;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;

namespace Norvale.Dialogs;

public sealed partial class DialogsManager
{
    /// <summary>
    /// The result of the latest attempt to open a toast, null if that failed. It is not reset when
    /// the toast closes, so it does not tell whether one is visible; ShowNotification asks
    /// GetActiveSilentDialog for that.
    /// </summary>
    private NotificationDialogController? _notification;
    /// <summary>
    /// Set from ShowWaitingDialog until the matching HideWaitingDialog; while it is set, further
    /// requests for a spinner are ignored.
    /// </summary>
    private WaitingDialogController? _waitingDialog;

    /// <summary>
    /// The class and the DialogType have to agree, here and in the methods below: ShowDialog casts
    /// what the pool gives for the type, and a failed cast is logged and ends in null, not in an
    /// exception for the caller.
    /// </summary>
    public LoadingDialogController? ShowLoadingDialog() => ShowDialog<LoadingDialogController>(DialogType.Loading);

    public LockScreenDialogController? ShowLockScreenDialog() => ShowDialog<LockScreenDialogController>(DialogType.LockScreen);

    public CheatPanelDialogController? ShowCheatPanelDialog() => ShowDialog<CheatPanelDialogController>(DialogType.CheatPanel);

    public DictionaryDialogController? ShowDictionaryDialog() => ShowDialog<DictionaryDialogController>(DialogType.Dictionary);

    /// <summary>
    /// The callback runs before OnDialogOpenStart and before the show, so the word is in place when
    /// listeners hear of the dialog. If it throws, ShowDialog gives the dialog back to the pool and
    /// returns null.
    /// </summary>
    public WordDescriptionDialogController? ShowWordDescriptionDialog(string word, bool itsBonusWord) =>
        ShowDialog<WordDescriptionDialogController>(DialogType.WordDescription, dialog => dialog.InitializeDialog(word, itsBonusWord));

    /// <param name="openedFrom">For analytics.</param>
    public BonusWordsDialogController? ShowBonusWordsDialog(string openedFrom)
    {
        // Sent before the attempt to open, so it is counted even if ShowDialog then returns null;
        // the general show event inside ShowDialog is sent only after a success.
        AnalyticsController.Instance.TrackBonusWordsDialogShowEvent(openedFrom);
        return ShowDialog<BonusWordsDialogController>(DialogType.BonusWords);
    }

    /// <param name="source">Where it was opened, for analytics.</param>
    public BaseDialogController? ShowShopDialog(string source)
    {
        // An empty source opens the shop just the same but sends no shop event.
        if (source.Length > 0)
        {
            AnalyticsHelper.Shop.TrackShopOpenEvent(source);
        }
        // Asked for as the base class, so the cast in ShowDialog accepts whichever dialog the pool
        // holds for Shop.
        return ShowDialog<BaseDialogController>(DialogType.Shop);
    }

    /// <param name="salesSet">What is for sale.</param>
    /// <param name="activatedFromPlacement">Empty when the player has asked for it.</param>
    /// <param name="placementOfferId">What the placement calls it.</param>
    public PlacementOffersSetDialogControllerBase? ShowPlacementSaleDialog(
        SaleOffersSet salesSet, string activatedFromPlacement, string placementOfferId) =>
        ShowDialog<PlacementOffersSetDialogControllerBase>(
            salesSet is { DialogId: "CustomSaleDialog" } or { ViewEnumType: ShopItem.ShopSalesItem } ? DialogType.CustomSale : DialogType.OffersSet,
            dialog => dialog.InitializeDialog(salesSet, activatedFromPlacement, placementOfferId));

    /// <param name="initializeSourceView">Where the container flies in from; null for the middle of the screen.</param>
    /// <param name="receiveItemsDialogType">What the items come out of.</param>
    /// <param name="receiveItems">Grant them when the dialog says so.</param>
    /// <param name="rewardedPlacement">The placement of the ads that unlock locked items.</param>
    /// <param name="resourceId">Where they come from.</param>
    /// <param name="purchaseInformation">The price of the locked items.</param>
    public ReceiveItemsDialogController? ShowReceiveItemsDialog(
        Node? initializeSourceView,
        ReceiveItemsDialogType receiveItemsDialogType,
        List<ReceiveItemInfo> receiveItems,
        Placement rewardedPlacement,
        AnalyticsController.ResourceId resourceId,
        StoreBundleItem? purchaseInformation = null) => ShowDialog<ReceiveItemsDialogController>(
            DialogType.ReceiveItems,
            dialog => dialog.InitializeDialog(
                initializeSourceView, receiveItemsDialogType, receiveItems, rewardedPlacement, resourceId, purchaseInformation));

    /// <summary>The same for a single item, which everybody can see from the start.</summary>
    public SimpleReceiveItemsDialogController? ShowSimpleReceiveItemsDialog(
        Node? initializeSourceView,
        ReceiveItemsDialogType receiveItemsDialogType,
        ReceiveItemInfo receiveItem,
        Placement rewardedPlacement,
        AnalyticsController.ResourceId resourceId) => ShowDialog<SimpleReceiveItemsDialogController>(
            DialogType.SimpleReceiveItems,
            dialog => dialog.InitializeDialog(initializeSourceView, receiveItemsDialogType, receiveItem, rewardedPlacement, resourceId));

    public WelcomeGiftDialogController? ShowWelcomeGiftDialog() => ShowDialog<WelcomeGiftDialogController>(DialogType.WelcomeGift);

    /// <param name="activatedFromPlacement">Empty when the player has asked for it.</param>
    /// <param name="placementOfferId">What the placement calls it.</param>
    public NoAdsPromoDialogController? ShowNoAdsPromoDialog(string activatedFromPlacement, string placementOfferId) =>
        ShowDialog<NoAdsPromoDialogController>(DialogType.NoAdsPromo, dialog => dialog.Initialize(activatedFromPlacement, placementOfferId));

    /// <param name="placement">The placement of the ad that it offers.</param>
    public RewardedDialogController? ShowRewardedDialog(Placement placement) =>
        ShowDialog<RewardedDialogController>(DialogType.Reward, dialog => dialog.Initialize(placement));

    public NoAdsPurchasedDialogController? ShowNoAdsPurchasedDialog() => ShowDialog<NoAdsPurchasedDialogController>(DialogType.NoAdsPurchased);

    public SettingsDialogController? ShowSettingsDialog() => ShowDialog<SettingsDialogController>(DialogType.Settings);

    public LanguageDialogController? ShowLanguageDialog() => ShowDialog<LanguageDialogController>(DialogType.Language);

    public ExitDialogController? ShowExitDialog() => ShowDialog<ExitDialogController>(DialogType.Exit);

    public RateUsDialogController? ShowRateUsDialog() => ShowDialog<RateUsDialogController>(DialogType.RateUs);

    public OfflineModeDialogController? ShowOfflineModeDialog() => ShowDialog<OfflineModeDialogController>(DialogType.OfflineMode);

    public GameScreenRewardedButtonConfirmationDialogController? ShowRewardedCoinsButtonConfirmationDialog() =>
        ShowDialog<GameScreenRewardedButtonConfirmationDialogController>(DialogType.RewardedCoinsButtonConfirmation);

    /// <param name="rewardCoins">The reward for linking an account for the first time.</param>
    /// <param name="placement">Where it was opened, for analytics.</param>
    public SaveEnableDialogController? ShowSaveEnableDialog(int rewardCoins, string placement) =>
        ShowDialog<SaveEnableDialogController>(DialogType.SaveEnable, dialog => dialog.Initialize(rewardCoins, placement));

    public SaveDisableDialogController? ShowSaveDisableDialog() => ShowDialog<SaveDisableDialogController>(DialogType.SaveDisable);

    public LevelCompleteDialogController? ShowLevelCompleteDialog(bool showNewChapter)
    {
        // The level is finished and the final screen tracked before the dialog is asked for. Both
        // therefore stand even when null comes back, and a caller must not repeat them in that
        // case.
        ScreensRouter.Instance.FinishLevel();
        AnalyticsController.Instance.TrackScreen(AppScreenType.Final);
        return ShowDialog<LevelCompleteDialogController>(DialogType.LevelComplete, dialog => dialog.ShowNewChapter = showNewChapter);
    }

    public NewChapterBackgroundDialog? ShowNewChapterBackgroundDialog(bool actualBackgroundIsShowed, bool isOpenFromMainScreen) =>
        ShowDialog<NewChapterBackgroundDialog>(
            DialogType.NewChapterBackground, dialog => dialog.Initialize(actualBackgroundIsShowed, isOpenFromMainScreen));

    /// <summary>
    /// The flag is written on each opening, since a pooled dialog may still hold the value from its
    /// last use.
    /// </summary>
    public ChapterCompleteDialog? ShowChapterCompleteDialog(bool openGameScreenOnButtonClick) => ShowDialog<ChapterCompleteDialog>(
        DialogType.ChapterCompleteDialog, dialog => dialog.OpenGameScreenOnButtonClick = openGameScreenOnButtonClick);

    /// <summary>
    /// The slots are read inside the callback, so GetActualRewardsSlotsData is called only once a
    /// dialog has been taken from the pool, and not when a wheel that may not open twice is already
    /// there.
    /// </summary>
    public WheelOfFortuneDialogController? ShowWheelOfFortuneDialog() => ShowDialog<WheelOfFortuneDialogController>(
        DialogType.WheelOfFortune, static dialog => dialog.Initialize(GameLogic.Instance.WheelOfFortune.GetActualRewardsSlotsData()));

    public SimpleEventsChainOfTilesRewardsDialogController? ShowSimpleEventsChainOfTilesRewardsDialog(ActivatedSimpleEventData data) =>
        ShowDialog<SimpleEventsChainOfTilesRewardsDialogController>(DialogType.SimpleEventsChainOfTilesRewardsDialog, dialog => dialog.Initialize(data));

    /// <summary>
    /// This and the next two differ only in the DialogType, which decides the tutorial that the
    /// pool gives; the event data goes the same way through ShowSimpleEventTutorialDialog.
    /// </summary>
    public BaseDialogController? ShowSimpleEventCatchElementsTutorialDialog(ActivatedSimpleEventData data) =>
        ShowSimpleEventTutorialDialog(DialogType.SimpleEventsCatchElementsTutorialDialog, data);

    public BaseDialogController? ShowSimpleEventCollectWordsTutorialDialog(ActivatedSimpleEventData data) =>
        ShowSimpleEventTutorialDialog(DialogType.SimpleEventsCollectWordsTutorialDialog, data);

    public BaseDialogController? ShowSimpleEventCompleteLevelsTutorialDialog(ActivatedSimpleEventData data) =>
        ShowSimpleEventTutorialDialog(DialogType.SimpleEventsCompleteLevelsTutorialDialog, data);

    /// <param name="analyticPrefix">The prefix of the dialog that opens it.</param>
    public ChancesDialogController? ShowChancesDialog(string analyticPrefix, string titleText, string descriptionText, List<ItemChanceInfo> chanceInfos) =>
        ShowDialog<ChancesDialogController>(DialogType.Chances, dialog => dialog.Initialize(analyticPrefix, titleText, descriptionText, chanceInfos));

    /// <param name="tutorialText">Shown as is.</param>
    public TutorialDialogController? ShowTutorialDialog(string tutorialText)
    {
        // Unlike most openers, this one sets its text after ShowDialog has returned. Listeners of
        // OnDialogOpenStart run before the text is there, and an exception from InitializeDialog
        // reaches the caller instead of being caught in ShowDialog.
        TutorialDialogController? dialog = ShowDialog<TutorialDialogController>(DialogType.Tutorial);
        dialog?.InitializeDialog(tutorialText);
        return dialog;
    }

    public HardLevelTutorialDialogController? ShowHardLevelTutorialDialog(GameScreenController gameScreenController) =>
        ShowDialog<HardLevelTutorialDialogController>(DialogType.TutorialSystemHardLevelTutorial, dialog => dialog.Initialize(gameScreenController));

    public LiteLevelTutorialDialogController? ShowLiteLevelTutorialDialog(GameScreenController gameScreenController) =>
        ShowDialog<LiteLevelTutorialDialogController>(DialogType.TutorialSystemLiteLevelTutorial, dialog => dialog.Initialize(gameScreenController));

    /// <summary>A toast. The text that already shows is left alone.</summary>
    public NotificationDialogController? ShowNotification(string notificationMessage, float hideDelay) =>
        ShowNotification(notificationMessage, toast => toast.Initialize(notificationMessage, hideDelay));

    /// <summary>
    /// Only the text is compared with the visible toast: the same message with another icon or
    /// delay returns that toast unchanged.
    /// </summary>
    public NotificationDialogController? ShowNotification(string notificationMessage, NotificationIconType iconType, float hideDelay) =>
        ShowNotification(notificationMessage, toast => toast.Initialize(notificationMessage, iconType, hideDelay));

    /// <summary>
    /// Does nothing if no toast has been asked for yet or the last attempt to open one failed.
    /// </summary>
    public void TryCloseNotification() => _notification?.CloseDialog();

    /// <summary>At most one spinner turns; a second request leaves the first one alone.</summary>
    public void ShowWaitingDialog(string id, bool showBackground, bool showIcon, bool showLoadingText)
    {
        // The field is tested, not the list of open dialogs. If ShowDialog returns null the field
        // stays null, and the next request tries again.
        if (_waitingDialog is null)
        {
            _waitingDialog = ShowDialog<WaitingDialogController>(DialogType.Waiting);
            // The id given here is the one that HideWaitingDialog has to repeat; an id from a
            // request that was ignored closes nothing.
            _waitingDialog?.InitializeDialog(id, showBackground, showIcon, showLoadingText);
        }
    }

    /// <summary>Only for the id that it was opened with.</summary>
    public void HideWaitingDialog(string id)
    {
        // With no spinner the left side is null, which is not equal to true, so the call does
        // nothing. A spinner opened for "a" also stays when "b" asks to hide it.
        if (_waitingDialog?.IsWaitIap(id) == true)
        {
            _waitingDialog.CloseDialog();
            // Without this the test in ShowWaitingDialog would refuse every later spinner.
            _waitingDialog = null;
        }
    }

    /// <summary>
    /// Uses the base class that the event tutorials share, so one Initialize call serves them all;
    /// a type whose dialog does not derive from it would fail the cast and give null.
    /// </summary>
    private SimpleEventsTutorialDialogControllerBase? ShowSimpleEventTutorialDialog(DialogType type, ActivatedSimpleEventData data) =>
        ShowDialog<SimpleEventsTutorialDialogControllerBase>(type, dialog => dialog.Initialize(data));

    private NotificationDialogController? ShowNotification(string message, Action<NotificationDialogController> initialize)
    {
        // A repeated message returns before initialize runs, so its delay does not start afresh: a
        // toast asked for twice with the same text keeps the time of the first request. A
        // different text goes on to ShowDialog.
        if (GetActiveSilentDialog<NotificationDialogController>() is { } shown && shown.NotificationMessage == message)
        {
            return shown;
        }
        // Stored even when null, so that TryCloseNotification does not act on an earlier toast
        // after a failed attempt.
        return _notification = ShowDialog(DialogType.Notification, initialize);
    }
}
