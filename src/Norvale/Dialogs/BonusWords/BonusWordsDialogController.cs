/*
 * Shows the progress of the current bonus word task and, when it is complete, lets the player take
 * the reward plainly or doubled for an ad. ShowDialog reads the task afresh and chooses the
 * buttons. The plain way runs through OnGetRewardButtonClick, the doubled one through
 * RewardCallback and ReceiveDoubledReward. Both read the rewards from LogicModule.CurrentTask
 * before calling GiveReward, and that order has to stay.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>How full the suitcase of bonus words is, and what a full one brings.</summary>
public sealed class BonusWordsDialogController : CardDialogController, IRewardedCallback
{
    /// <summary>
    /// The first two are in seconds; DoubledScale is the factor the amounts swell to.
    /// </summary>
    private const float PauseBeforeDoubling = 0.6f, DoublingTime = 0.3f, DoubledScale = 1.3f;

    private readonly ProgressBar _rewardProgressbar = Bars.Progress(416);
    private readonly Label _rewardProgressbarLabel = new(Texts.Small) { Size = new Vector2(92, 40), Alignment = new Vector2(1, 0.5f) };
    private readonly Label _message = new Label(Texts.Body).Saying(LocalizationKeys.DialogBonusWordsMessageKey);
    private readonly Row _rewardsContainer = new();
    private readonly Hero _rewardImage = new("bonus-words");
    private readonly RewardedButton _rewardedButton = new(Placement.RewardedBonusWords);
    private readonly PushButton _getRewardButton = Buttons.Main("").Saying(LocalizationKeys.DialogBonusWordsGetKey);
    private readonly PushButton _closeButton = Buttons.Main("").Saying(LocalizationKeys.DialogBonusWordsCloseKey);

    public BonusWordsDialogController()
    {
        Card = DialogCard.WithRibbon("", _rewardImage);
        Card.Title.Saying(LocalizationKeys.DialogBonusWordsTitleKey);
        Row progress = new() { Spacing = 12, Children = { _rewardProgressbar, _rewardProgressbarLabel } };
        Card.Add(_message, progress, _rewardsContainer, _rewardedButton, _getRewardButton, _closeButton);
        // Added after the card and not through AddBehindCard, so the counters lie over the paper.
        Add(new RewardCounters("bonus_words"));
        _rewardedButton.Saying(LocalizationKeys.DialogBonusWordsRewardedKey);
        _rewardedButton.RewardedCallback = this;
        _getRewardButton.Clicked += OnGetRewardButtonClick;
        _closeButton.Clicked += CloseDialog;
    }

    private static BonusWordsLogicModule LogicModule => GameLogic.Instance.BonusWords;

    public override object GetKey() => DialogType.BonusWords;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        BonusWordsTaskData task = LogicModule.CurrentTask;
        _rewardProgressbar.Value = task.Progress;
        // With 7 of 10 words collected it reads "7/10"; the task is not complete, so only the
        // close button is active.
        _rewardProgressbarLabel.Text = $"{task.CurrentWordsCollectedCount}/{task.TargetWordsCount}";
        ShowRewards(task.Rewards);
        _rewardImage.Icon.Art = Assets.Icon(task.IsCompleted ? PictureOf(task.Rewards) : "bonus-words", Hero.IconSize);
        (_rewardedButton.Active, _getRewardButton.Active, _closeButton.Active) = (task.IsCompleted, task.IsCompleted, !task.IsCompleted);
        if (task.IsCompleted)
        {
            // Reported only for a complete task, since otherwise the button is not on view.
            _rewardedButton.CallAnalyticShowEvent();
        }
    }

    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        if (isSuccess)
        {
            // Comes first, because ReceiveDoubledReward reads the amounts from the task. A failed
            // ad changes nothing, and the dialog stays open with the plain reward still to be
            // taken.
            LogicModule.DoubleReward();
            ReceiveDoubledReward();
        }
    }

    /// <summary>
    /// Several rewards share one picture whatever they are; a single coin reward gets the coins,
    /// and everything else, an empty list included, the "mile" picture.
    /// </summary>
    private static string PictureOf(List<StoreContainer> rewards) =>
        rewards.Count > 1 ? "coins-and-miles" : rewards is [{ Type: PlayerItem.Coins }] ? "coins-stack" : "mile";

    private void ShowRewards(List<StoreContainer> rewards)
    {
        // Runs again in the middle of the doubling animation, so the old amounts have to go first.
        _rewardsContainer.DestroyChildren();
        _rewardsContainer.Add(RewardCell.Line([.. rewards.Select(static reward =>
            (GameSettingsService.Get.PlayerItemsMap[reward.Type].IconName, reward.Amount.ToString(CultureInfo.InvariantCulture)))]));
    }

    private void OnGetRewardButtonClick()
    {
        // Takes its list from the current task, so it is called before GiveReward can change that
        // task.
        FlyRewards();
        LogicModule.GiveReward();
        CloseDialog();
        AnalyticsController.Instance.TrackBonusWordsGetClick();
    }

    /// <summary>The player sees the amounts grow before they fly.</summary>
    private void ReceiveDoubledReward()
    {
        // Without the lock the player could tap the plain button during the animation and be given
        // the reward a second time.
        SetInteractable(false);
        List<StoreContainer> rewards = LogicModule.CurrentTask.Rewards;
        // The amounts are swapped at 0.9 s (0.6 + 0.3), when the row is largest, and the close
        // follows at 1.5 s after shrinking and a last pause of 0.3 s. FlyRewards is called while
        // the sequence is being built, not when its turn comes, so it still sees the task as it
        // was before GiveReward.
        new Sequence()
            .Interval(PauseBeforeDoubling)
            .Then(_rewardsContainer.ScaleTo(DoubledScale, DoublingTime))
            .Then(() => ShowRewards(rewards))
            .Then(_rewardsContainer.ScaleTo(1, DoublingTime))
            .Interval(DoublingTime)
            .Then(CloseDialog)
            .Then(FlyRewards());
        // Given at once and not at the end of the animation, so leaving the game in between does
        // not cost the player the reward.
        LogicModule.GiveReward();
    }

    /// <summary>
    /// Rewards and starting point are fixed at the call, even if the tween plays later.
    /// </summary>
    private Tween FlyRewards() => CollectItemsVfxManager.Instance.Show(LogicModule.CurrentTask.Rewards, _rewardImage.WorldPosition);
}
