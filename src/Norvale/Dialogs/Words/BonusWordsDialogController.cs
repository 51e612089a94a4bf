/*
 * Shows the current bonus words task and lets the player take its reward once it is complete. The
 * constructor builds the card and wires both buttons; ShowDialog fills in the values from the
 * logic module each time the dialog opens. Taking the reward plays the flying items, has the
 * module grant them and set the next task, then closes the dialog.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules.Vfx;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs.Words;

/// <summary>How full the suitcase of bonus words is, and what a full one brings.</summary>
public sealed class BonusWordsDialogController : CardDialogController
{
    private readonly ProgressBar _rewardProgressbar = Bars.Progress(416);
    private readonly Label _rewardProgressbarLabel = new(Texts.Small) { Size = new Vector2(92, 40), Alignment = new Vector2(1, 0.5f) };
    private readonly Label _message = new Label(Texts.Body).Saying(LocalizationKeys.DialogBonusWordsMessageKey);
    private readonly Row _rewardsContainer = new();
    private readonly Hero _rewardImage = new("bonus-words");
    private readonly PushButton _getRewardButton = Buttons.Main("").Saying(LocalizationKeys.DialogBonusWordsGetKey);
    private readonly PushButton _closeButton = Buttons.Main("").Saying(LocalizationKeys.DialogBonusWordsCloseKey);

    public BonusWordsDialogController()
    {
        Card = DialogCard.WithRibbon("", _rewardImage);
        Card.Title.Saying(LocalizationKeys.DialogBonusWordsTitleKey);
        Card.Add(_message, new Row { Spacing = 12, Children = { _rewardProgressbar, _rewardProgressbarLabel } }, _rewardsContainer, _getRewardButton, _closeButton);
        Add(new RewardCounters("bonus_words"));
        _getRewardButton.Clicked += OnGetRewardButtonClick;
        _closeButton.Clicked += CloseDialog;
    }

    private static BonusWordsLogicModule LogicModule => GameLogic.Instance.BonusWords;

    public override object GetKey() => DialogType.BonusWords;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        // Reading the task also creates and stores one if there is none yet, so it is not null
        // here.
        BonusWordsTaskData task = LogicModule.CurrentTask;
        _rewardProgressbar.Value = task.Progress;
        _rewardProgressbarLabel.Text = $"{task.CurrentWordsCollectedCount}/{task.TargetWordsCount}";
        // The cells of an earlier showing would otherwise stay beside the new ones. The two
        // buttons below exclude each other: a complete task offers the reward, an unfinished one
        // only closing.
        _rewardsContainer.DestroyChildren();
        _rewardsContainer.Add(RewardCell.Line([.. task.Rewards.Select(static reward =>
            (GameSettingsService.Get.PlayerItemsMap[reward.Type].IconName, reward.Amount.ToString(CultureInfo.InvariantCulture)))]));
        (_getRewardButton.Active, _closeButton.Active) = (task.IsCompleted, !task.IsCompleted);
    }

    private void OnGetRewardButtonClick()
    {
        // Must come before GiveReward, which replaces CurrentTask with the next task; afterwards
        // the items shown would be those of a task not yet begun.
        CollectItemsVfxManager.Instance.Show(LogicModule.CurrentTask.Rewards, _rewardImage.WorldPosition);
        LogicModule.GiveReward();
        CloseDialog();
        AnalyticsController.Instance.TrackBonusWordsGetClick();
    }
}
