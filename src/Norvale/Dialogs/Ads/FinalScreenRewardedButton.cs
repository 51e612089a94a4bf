/*
 * Runs the bonus button of the final screen, from the offer to the payout. UpdateView sets the
 * amount, which the caption shows and RewardCallback later pays. If a gift is to fly in,
 * SetReceiveRewardsAnchorActivity opens a target for it, and OnItemCollected closes that target,
 * raises the amount and changes the placement. The flag _haveIncreaser remembers the gift for
 * analytics; enabling the button clears it, and disabling restores the placement.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using QuenMark.Utils;

namespace Norvale.Dialogs.Reward;

/// <summary>
/// Offers a little more for an ad, once after a level. The gift that the level has earned flies into it and makes it worth more.
/// </summary>
public sealed class FinalScreenRewardedButton : RewardedButton, IRewardedCallback, ICollectItemVfxTarget
{
    private const float FadeTime = 1;

    /// <summary>Ahead of all counters.</summary>
    private const int AnchorPriority = -2;

    private readonly Picture _item = new();
    private readonly Picture _gift = new(Assets.Icon("gift-open", 84)) { Anchor = Anchor.TopRight, Position = new Vector2(-34, -8), Rotation = -8 };
    private CollectItemVfxAnchor? _anchor;
    private int _amount;
    private bool _haveIncreaser;

    public FinalScreenRewardedButton() : base(Placement.RewardedButtonFinalScreen)
    {
        // Makes RewardCallback of this class receive the outcome of the ad.
        RewardedCallback = this;
        Content.Add(_item);
        // The item picture was added after the caption and would otherwise cover it.
        Caption!.BringToFront();
        Front.Add(_gift);
    }

    private static RewardedButtonFinalScreenSettings Data => GameSettings.Instance.RewardedButtonFinalScreenSettings;

    public void UpdateView() => UpdateView(Data.RewardValue.Amount, isUpgraded: false);

    /// <param name="amount">What it pays.</param>
    /// <param name="isUpgraded">Whether the gift has been added.</param>
    public void UpdateView(int amount, bool isUpgraded)
    {
        (_amount, _gift.Active) = (amount, isUpgraded);
        Caption!.Text = $"+{amount}";
        _item.Art = Assets.Icon(GameSettingsService.Get.PlayerItemsMap[Data.RewardValue.Type].IconName, 48);
    }

    /// <summary>While it is on, rewards fly to this button: all kinds, unless it is their own amount that is added.</summary>
    public void SetReceiveRewardsAnchorActivity(bool value)
    {
        // The anchor is rebuilt only if there is none yet or its kinds no longer match the
        // settings; otherwise it is just switched on or off.
        PlayerItem[] items = Data.IncreaseByProgressBarSmallGift ? [Data.RewardValue.Type] : EnumExtensions<PlayerItem>.EnumsArray;
        if (_anchor?.Items.SequenceEqual(items) != true)
        {
            _anchor?.Destroy();
            _anchor = Add(new CollectItemVfxAnchor(items) { Priority = AnchorPriority });
        }
        _anchor.Enabled = value;
    }

    public Tween Animate() => this.BounceIn();

    /// <summary>The gift has landed.</summary>
    public void OnItemCollected()
    {
        // Closed first, so that later rewards no longer fly here.
        SetReceiveRewardsAnchorActivity(false);
        ChangePlacement(Placement.RewardedIncreaserFinalScreen);
        _haveIncreaser = true;
        // Null when the small gift holds nothing of the button's kind: the amount then stays,
        // though placement and flag have changed. With a base of 20 and an increase of 10 the
        // button shows +30.
        if (CalculateIncreaserValue() is { } increase)
        {
            UpdateView(increase + Data.RewardValue.Amount, isUpgraded: true);
            _gift.Pop();
        }
    }

    public void OnItemCollected(int count)
    {
    }

    public void CacheCurrentPanelItemCount()
    {
    }

    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        if (!isSuccess || !fromRewarded)
        {
            return;
        }
        // Pays the amount last shown, so the caption and the payout agree. The flag only chooses
        // the names for analytics.
        PlayerItem item = Data.RewardValue.Type;
        (string source, string biName) = _haveIncreaser
            ? ("rewarded_increaser_final_screen", "common_levels_completed")
            : ("rewarded_button_final_screen", "button_final_screen");
        CollectItemsVfxManager.Instance.Show(item, WorldCenter, _amount, oneItem: false);
        // Stored in silence because the items are still flying to the counters.
        PlayerInventory.Instance.StoreItemToInventory(item, _amount, source, "rewarded", biName, silence: true);
        this.FadeTo(0, FadeTime);
    }

    protected override void OnRewardedClick()
    {
        // A button that has faded out after paying ignores presses.
        if (Alpha > 0)
        {
            base.OnRewardedClick();
        }
    }

    protected override void OnEnabled()
    {
        // A gift from an earlier showing must not count for this one.
        _haveIncreaser = false;
        SetReceiveRewardsAnchorActivity(false);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ChangePlacement(Placement.RewardedButtonFinalScreen); // the next level begins without a gift
    }

    /// <summary>
    /// Depending on the settings, the increase is the small gift's own amount of the button's kind
    /// or a fixed amount.
    /// </summary>
    private static int? CalculateIncreaserValue() => Data.IncreaseByProgressBarSmallGift
        ? GameSettings.Instance.LevelCompleteProgressbarSettings.SmallGift.Rewards.Find(static item => item.Type == Data.RewardValue.Type)?.Amount
        : Data.IncreaseRewardValue.Amount;
}
