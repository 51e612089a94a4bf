/*
 * Runs a gift dialog as a small state machine: Locked while something moves, ReadyForOpen when a
 * click opens the container, Opened when a click takes the items. InitializeDialog fills in one
 * showing, the show animation starts the container's intro, and the container's two completion
 * events move the state on. Taking raises ItemsReceivedWithBonus, starts the flights to the
 * counters and closes. The instance serves many showings, so InitializePoolItem has to run before
 * InitializeDialog: it hides the containers, one of which InitializeDialog then activates.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>
/// A gift flies in, the player opens it, and the items come out one by one. Some may be locked until the player pays for them
/// or watches ads. Whoever opens the dialog grants the items.
/// </summary>
public partial class ReceiveItemsDialogController : CardDialogController, IRewardedCallback
{
    /// <summary>The screen is free again before the last item has landed.</summary>
    private const float LockedShare = 0.6f;

    private readonly DialogState _onIntroAnimationCompleteDialogState;
    /// <summary>
    /// All containers stay children of the hero for the life of the dialog; a showing only
    /// activates the one it needs.
    /// </summary>
    private readonly Dictionary<ReceiveItemsDialogType, BaseReceiveItemContainerSourceView> _containerSourceViews;

    /// <summary>Where the container lands, and the items come out.</summary>
    private readonly Hero _sourceViewContainer = new();
    private readonly Column _controls = new() { Spacing = 24 };
    private readonly PushButton _openButton = Buttons.Main("").Saying(LocalizationKeys.DialogReceiveItemsOpenKey);
    private readonly PushButton _closeButton = Buttons.Main("").Saying(LocalizationKeys.DialogReceiveItemsTakeKey);
    /// <summary>
    /// Stays empty in a subclass that draws its items otherwise, and then the loops that unlock,
    /// show and collect do nothing.
    /// </summary>
    private readonly List<ReceiveItemView> _receiveItemViews = [];

    private BaseReceiveItemContainerSourceView? _containerSourceView;
    private Node? _initializeSourceView;
    /// <summary>
    /// Decides what a click means and which buttons are visible, so UpdateControlButtons has to
    /// follow a change that the player should see.
    /// </summary>
    private DialogState _dialogState;
    private DialogState? _introStateOverride;

    public ReceiveItemsDialogController() : this(DialogState.ReadyForOpen, "gift-closed")
    {
    }

    /// <param name="onIntroAnimationCompleteDialogState">What comes after the container has landed.</param>
    /// <param name="gift">The icon of the closed gift.</param>
    protected ReceiveItemsDialogController(DialogState onIntroAnimationCompleteDialogState, string gift)
    {
        _onIntroAnimationCompleteDialogState = onIntroAnimationCompleteDialogState;
        Art suitcase = Assets.Icon("bonus-words", Hero.IconSize);
        _containerSourceViews = new()
        {
            [ReceiveItemsDialogType.None] = new SimpleReceiveItemContainerSourceView(Assets.Icon(gift, Hero.IconSize), Assets.Icon("gift-open", Hero.IconSize)),
            [ReceiveItemsDialogType.Empty] = new SimpleReceiveItemContainerSourceView(suitcase, suitcase),
        };
        _sourceViewContainer.Add([.. _containerSourceViews.Values]);
        _controls.Add(_purchaseButton, _openButton, _closeButton);
        Card = DialogCard.WithRibbon("", _sourceViewContainer);
        Card.Title.Saying(LocalizationKeys.DialogReceiveItemsTitleKey);
        Card.Add(Message, ReceivedItemsList, _controls);
        AddBehindCard(new Confetti(), new RewardCounters("receive_items"));
        // Both buttons share one handler, because the state, not the button, tells opening from
        // taking.
        _openButton.Clicked += OnClick;
        _closeButton.Clicked += OnClick;
        _purchaseButton.Clicked += OnBonusBuy;
    }

    /// <summary>Time to grant the items, except the locked ones.</summary>
    public event Action? ItemsReceived;

    /// <summary>
    /// The player takes them: "free", or with the locked ones, after a purchase ("in_app", which has granted those already) or
    /// after ads ("rewarded").
    /// </summary>
    public event Action<string, List<ReceiveItemInfo>>? ItemsReceivedWithBonus;

    public enum DialogState
    {
        /// <summary>
        /// Clicks do nothing while an animation runs or after the items were taken.
        /// </summary>
        Locked = 0,
        ReadyForOpen = 1,
        Opened = 2,
    }

    /// <summary>Where the items come from.</summary>
    public AnalyticsController.ResourceId ResourceId { get; private set; }

    /// <summary>
    /// The caller's own list: unlocking writes IsLocked into these same objects, so
    /// ItemsReceivedWithBonus hands them out already unlocked.
    /// </summary>
    protected List<ReceiveItemInfo> ReceiveItems { get; private set; } = [];

    protected Label Message { get; } = new(Texts.Body);

    protected Flow ReceivedItemsList { get; } = new() { Spacing = 20, LineSpacing = 20, MaxWidth = Theme.ContentWidth };

    /// <summary>
    /// The override wins over the constructor's state: with ReadyForOpen from the constructor and
    /// Opened as override, the dialog skips the opening step and the take click grants the items.
    /// </summary>
    private DialogState IntroTargetState => _introStateOverride ?? _onIntroAnimationCompleteDialogState;

    public override object GetKey() => DialogType.ReceiveItems;

    public override bool IsCancelable() => false;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        // The last showing may have used another type, so all are hidden and not just the current
        // one.
        foreach (BaseReceiveItemContainerSourceView view in _containerSourceViews.Values)
        {
            view.Active = false;
        }
        (_dialogState, _bonusProcessed) = (DialogState.Locked, false);
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        // The containers outlive a showing. Handlers left on them would run twice once the next
        // InitializeDialog subscribes again.
        if (_containerSourceView is { } view)
        {
            view.IntroAnimationComplete -= OnIntroAnimationComplete;
            view.OpenAnimationComplete -= OnOpenAnimationComplete;
        }
        _introStateOverride = null;
        (ItemsReceived, ItemsReceivedWithBonus) = (null, null);
    }

    /// <summary>Call it before the dialog shows. <see cref="DialogsManager.ShowReceiveItemsDialog"/> describes the parameters.</summary>
    public void InitializeDialog(
        Node? initializeSourceView,
        ReceiveItemsDialogType receiveItemsDialogType,
        List<ReceiveItemInfo> receiveItems,
        Placement rewardedPlacement,
        AnalyticsController.ResourceId resourceId,
        StoreBundleItem? purchaseInformation)
    {
        (_initializeSourceView, ReceiveItems, ResourceId) = (initializeSourceView, receiveItems, resourceId);
        // A type without an entry in the dictionary throws here, so a new enum value needs a
        // container in the constructor.
        _containerSourceView = _containerSourceViews[receiveItemsDialogType];
        _containerSourceView.Active = true;
        _containerSourceView.InitializeView();
        _containerSourceView.IntroAnimationComplete += OnIntroAnimationComplete;
        _containerSourceView.OpenAnimationComplete += OnOpenAnimationComplete;
        // Containers is replaced just below, so this works on a copy and not on the caller's
        // bundle. Without purchase information both statements do nothing.
        _purchaseInformation = purchaseInformation?.ShallowCopy();
        // Paying for it grants exactly what is locked.
        _purchaseInformation?.Containers = [.. receiveItems.Where(static item => item.IsLocked).Select(static item => item.ItemInfo)];
        // The views of the last showing have to go before ShowClosedItems adds new ones.
        _receiveItemViews.Clear();
        ReceivedItemsList.DestroyChildren();
        ShowClosedItems();
        // Needs the items and the purchase information set above, and creates the rewarded button
        // whose visibility UpdateControlButtons then sets.
        SetUpBonusButtons(rewardedPlacement);
        UpdateControlButtons();
    }

    /// <summary>For this show only.</summary>
    public void SetOnIntroAnimationCompleteDialogState(DialogState state) => _introStateOverride = state;

    /// <summary>Opens the container, or takes what was in it.</summary>
    public void OnClick()
    {
        if (_dialogState == DialogState.ReadyForOpen)
        {
            OnOpenContainer();
        }
        else if (_dialogState == DialogState.Opened)
        {
            // An intro that ends in Opened never passes OnOpenContainer, so the items are granted
            // here. In the other case opening has granted them already, and a second call would
            // raise ItemsReceived twice.
            if (IntroTargetState == DialogState.Opened)
            {
                StoreReceivedItems();
            }
            // Set before anything closes, so that a second click on the closing dialog takes
            // nothing again.
            _dialogState = DialogState.Locked;
            TakeItems();
        }
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        Tween show = base.PlayShowDialogAnimation(onShowComplete);
        // Without a source node the container starts from the world's zero point at its normal
        // size. InitializeDialog must have chosen the container by now.
        _containerSourceView!.PlayIntroAnimation(_initializeSourceView?.WorldPosition ?? Vector2.Zero, _initializeSourceView?.Scale ?? Vector2.One);
        return show;
    }

    /// <summary>At first, only the places of the items show.</summary>
    protected virtual void ShowClosedItems()
    {
        Message.Text = Localization.Instance.Controller.Get(LocalizationKeys.DialogReceiveItemsClosedKey);
        // Each view also gets the total, so three items make three views whose cells are all made
        // for a count of 3.
        _receiveItemViews.AddRange(ReceiveItems.Select(item => new ReceiveItemView(item, ReceiveItems.Count)));
        ReceivedItemsList.Add([.. _receiveItemViews]);
    }

    /// <summary>
    /// Reached once in a showing: from OnOpenContainer when there is an opening step, otherwise
    /// from the take click.
    /// </summary>
    protected virtual void StoreReceivedItems() => ItemsReceived?.Invoke();

    private void UpdateControlButtons()
    {
        // Paying is offered only after the items are out, while one is still locked and the bonus
        // is not yet used. The close button does not depend on this, so the player can leave
        // locked items behind.
        bool canUnlock = _dialogState == DialogState.Opened && HasLockedItems && !_bonusProcessed;
        _openButton.Active = _dialogState == DialogState.ReadyForOpen;
        _rewardedButton?.Active = canUnlock;
        _purchaseButton.Active = canUnlock && NeedPurchaseButton;
        _closeButton.Active = _dialogState == DialogState.Opened;
    }

    /// <summary>
    /// The container has landed; only now can a click have an effect.
    /// </summary>
    private void OnIntroAnimationComplete()
    {
        _dialogState = IntroTargetState;
        UpdateControlButtons();
    }

    private void OnOpenContainer()
    {
        // Locked first, so that clicks during the opening are ignored until the last item is in
        // place. The items are granted at the start of the animation, not at its end.
        _dialogState = DialogState.Locked;
        _containerSourceView!.PlayOpenAnimation();
        UpdateControlButtons();
        StoreReceivedItems();
    }

    /// <summary>What an item shows before all of them come out.</summary>
    protected virtual Tween? ShowReceiveItem(ReceiveItemInfo item) => null;

    /// <summary>The last moment to change the places of the items.</summary>
    protected virtual void SetupReceiveItemsViewsBeforeAnimation()
    {
    }

    /// <summary>
    /// Builds one sequence: first whatever ShowReceiveItem gives for each item, then the flights
    /// one after another. With a flight of 0.3 seconds, three items take 0.9 seconds. The state
    /// stays Locked until the whole sequence completes.
    /// </summary>
    private void OnOpenAnimationComplete()
    {
        Message.Text = Localization.Instance.Controller.Get(LocalizationKeys.DialogReceiveItemsOpenedKey);
        Sequence show = new();
        foreach (ReceiveItemInfo item in ReceiveItems)
        {
            show.Then(ShowReceiveItem(item));
        }
        // Runs after the ShowReceiveItem tweens are built but before the flights are, so changes
        // to the places still count for the flights.
        SetupReceiveItemsViewsBeforeAnimation();
        _receiveItemViews.ForEach(view => show.Then(view.PlayShowAnimation(_sourceViewContainer)));
        show.Completed = () =>
        {
            _dialogState = DialogState.Opened;
            UpdateControlButtons();
        };
    }

    private void TakeItems()
    {
        // No bonus gives "free", even if locked items remain in the list. A processed bonus gives
        // "in_app" when the bundle is a purchase and "rewarded" otherwise.
        string resource = !_bonusProcessed ? "free" : NeedPurchaseButton ? "in_app" : "rewarded";
        // Raised before closing, because ReleasePoolItem drops the handlers.
        ItemsReceivedWithBonus?.Invoke(resource, ReceiveItems);
        PlayCollectItemsAnimation();
        CloseDialog();
    }

    private void PlayCollectItemsAnimation()
    {
        // True when no item is Coins, whatever the number of items: coins together with another
        // item give false.
        bool oneItem = !ReceiveItems.Exists(static item => item.ItemInfo.Type == PlayerItem.Coins);
        Sequence flights = new();
        // Locked items return null and so add no flight. The others fly at the same time, so the
        // duration is that of the longest.
        _receiveItemViews.ForEach(view => flights.With(view.CollectItem(oneItem)));
        // Flights of 1 second keep the screen locked for 0.6 seconds.
        ScreensRouter.Instance.LockWhile(Wait.Seconds(flights.Duration * LockedShare)).Forget();
    }
}
