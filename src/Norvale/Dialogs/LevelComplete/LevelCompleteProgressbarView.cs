/*
 * Shows the progress through a stage as a bar with a "done/total" label, next to the stage's place
 * in its chapter. InitializeView comes first and sets the bar one level back;
 * PlayProgressbarAnimation then fills it to the completed level, and TryPlayReceiveAnimation opens
 * the gift if there is one. All of them work from the record kept in _data.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>How far the player has come in the stage, with the gifts on the way.</summary>
public sealed class LevelCompleteProgressbarView : Node
{
    public const float FillTime = 0.4f;

    private readonly ProgressBar _progressbar = Bars.Progress();
    private readonly Label _stageLabel = MakeLabel(Anchor.TopLeft);
    private readonly Label _chapterProgressLabel = MakeLabel(Anchor.TopRight);
    private readonly ProgressBarRewardsView _rewardsView = new() { Anchor = Anchor.Left };
    /// <summary>
    /// Holds 1 level rather than 0, so the division in Show and in the animation has a usable
    /// divisor before InitializeView.
    /// </summary>
    private LevelCompleteProgressbarData _data = new(1, 1, []);

    public LevelCompleteProgressbarView()
    {
        Size = new Vector2(Theme.ContentWidth, 136);
        _progressbar.Add(_rewardsView);
        Add(_stageLabel, _chapterProgressLabel, _progressbar);
    }

    /// <summary>The level just completed has earned a gift.</summary>
    public bool HaveProgressBarRewards => _rewardsView.RewardViewWithReceiveAnimation is not null;

    /// <summary>Begins before the level that was just completed.</summary>
    public void InitializeView(LevelCompleteProgressbarData data)
    {
        _data = data;
        // With level 3 of 8 just completed, the bar starts at 2/8 = 0.25 and the animation takes
        // it to 0.375.
        Show(data.CurrentCompletedLevel - 1);
        ChaptersLogicModule chapters = GameLogic.Instance.Chapters;
        // The same 0 or 1 goes to both chapter calls, so the label's visibility and its text refer
        // to the same point of progress.
        int previous = GameLevelData.ChapterProgressIsActive ? 1 : 0;
        _stageLabel.Active = !chapters.AllAvailableChaptersAreCompleted(previous);
        ChapterStageInfo stage = chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, previous);
        // IndexOf counts from zero, hence the added 1: the stage at index 2 of 5 is shown as 3 of
        // 5.
        _stageLabel.Text = Localization.Instance.Controller.GetFormatted(
            LocalizationKeys.DialogNewChapterBackgroundStagesProgressKey,
            ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true).IndexOf(stage) + 1,
            chapter.Stages.Count);
        // Gifts are placed by share of this length, so it has to match the width of the bar.
        _rewardsView.InitializeView(data, Theme.ContentWidth);
    }

    /// <summary>
    /// The label keeps the old count while the bar moves and changes only in the last step, when
    /// Show also sets the exact value.
    /// </summary>
    public Tween PlayProgressbarAnimation() => new Sequence()
        .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.ProgressbarMove))
        .Then(_progressbar.TweenTo(ProgressBar.TweenableValue, (float)_data.CurrentCompletedLevel / _data.LevelsInProgressbar, FillTime))
        .Then(() => Show(_data.CurrentCompletedLevel));

    /// <summary>
    /// Null when the completed level has earned no gift; callers must allow for it.
    /// </summary>
    public Tween? TryPlayReceiveAnimation() => _rewardsView.RewardViewWithReceiveAnimation?.PlayReceiveAnimation();

    private static Label MakeLabel(Anchor corner) =>
        new(Texts.Caption) { Anchor = corner, Pivot = new Vector2(corner.Min.X, 1), Alignment = new Vector2(corner.Min.X, 0.5f) };

    private void Show(int level)
    {
        // The cast keeps the fraction: as integers, 2 / 8 would be 0.
        _progressbar.Value = (float)level / _data.LevelsInProgressbar;
        _chapterProgressLabel.Text = $"{level}/{_data.LevelsInProgressbar}";
    }
}
