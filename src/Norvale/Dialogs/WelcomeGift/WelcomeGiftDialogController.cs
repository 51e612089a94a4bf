/*
 * Shows the configured welcome rewards and hands them over when the player presses the button or
 * closes the dialog. ShowDialog reads the rewards and fills the row with pooled views; both ways
 * out lead to OnGetGiftButtonClick, which closes, starts the flight of the items and gives the
 * gift. ReleasePoolItem returns the views, so the row starts empty at the next showing.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Localization;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>Gives a few hints and coins to a player who has just learned the game.</summary>
public sealed class WelcomeGiftDialogController : CardDialogController
{
    private readonly List<WelcomeGiftItemView> _items = [];
    private readonly Hero _rewardsStartingPoint = new("gift-closed");
    private readonly Row _itemsContainer = new() { Spacing = 20 };

    private List<StoreContainer> _rewards = [];

    public WelcomeGiftDialogController()
    {
        PushButton get = Buttons.Main("").Saying(LocalizationKeys.DialogWelcomeGiftGetKey);
        get.Clicked += OnGetGiftButtonClick;
        Card = DialogCard.WithRibbon("", _rewardsStartingPoint);
        Card.Title.Saying(LocalizationKeys.DialogWelcomeGiftTitleKey);
        Card.Add(
            new Label(Texts.Body).Saying(LocalizationKeys.DialogWelcomeGiftGreetingTextKey),
            new Label(Texts.Body).Saying(LocalizationKeys.DialogWelcomeGiftMessageKey),
            _itemsContainer,
            get);
        AddBehindCard(new Confetti(), new RewardCounters("welcome_gift"));
    }

    private static WelcomeGiftLogicModule Gift => GameLogic.Instance.WelcomeGift;

    public override object GetKey() => DialogType.WelcomeGift;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        // Kept in a field so that the flight and the gift use the same list that is shown.
        _rewards = Gift.Settings.Rewards;
        foreach (StoreContainer reward in _rewards)
        {
            WelcomeGiftItemView item = UIItemsPool.Instance.GetPoolItem<WelcomeGiftItemView>(_itemsContainer)!;
            item.Setup(reward, _rewards.Count);
            _items.Add(item);
        }
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        // The views go back to the pool before the list forgets them.
        _items.ForEach(UIItemsPool.Instance.ReleasePoolItem);
        _items.Clear();
    }

    /// <summary>It comes once: whoever leaves it with the back key takes it too.</summary>
    public override void CloseDialog()
    {
        if (IsDialogOpen)
        {
            OnGetGiftButtonClick();
        }
    }

    private void OnGetGiftButtonClick()
    {
        // Goes straight to the base, because this class's own CloseDialog calls this method and
        // the two would recurse.
        base.CloseDialog();
        CollectItemsVfxManager.Instance.Show(_rewards, _rewardsStartingPoint.WorldPosition);
        Gift.GiveGift(_rewards);
    }
}
