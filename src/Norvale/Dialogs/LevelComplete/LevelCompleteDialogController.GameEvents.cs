/*
 * Shows what game events gained from the level, inside the dialog that completes it. ShowDialog
 * makes one animation for each waiting event and sets its first state; PlayEventAnimations joins
 * them into one sequence by priority. While they run, they can pause and resume the main show
 * through ContinueGameEventAnimations.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Dialogs;

// What has happened in the level beside it.
public sealed partial class LevelCompleteDialogController
{
    private readonly GameEventAnimationFactory _gameEventAnimationFactory = new();
    private readonly Dictionary<GameEventAnimationType, IAnimationGameEventView> _gameEventViews;
    private List<GameEventAnimationBase> _gameEventAnimations = [];

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        // A new chapter leaves no time for them: they come after the next level.
        _gameEventAnimations = ShowNewChapter ? [] : [.. GameEventAnimationsManager.Instance.GameEvents.Select(
            info => _gameEventAnimationFactory.GetAnimation(info, _gameEventViews.GetValueOrDefault(info.GameEventAnimationType)))];
        _gameEventAnimations.ForEach(static animation => animation.InitViewState());
    }

    /// <summary>
    /// Passed to each animation as its callback: false pauses the main show along with skipping and
    /// hurrying, true resumes all three. Once the show is over, or before there is one, it does
    /// nothing.
    /// </summary>
    private void ContinueGameEventAnimations(bool value)
    {
        if (_showAnimationSequence is { IsOver: false } show)
        {
            show.IsPaused = !value;
            _skipButton.TakesInput = value;
            _hurryArea.Show = value ? show : null;
        }
    }

    private Sequence PlayEventAnimations()
    {
        // The animations were already made in ShowDialog, so clearing only keeps the next dialog
        // from showing them again.
        GameEventAnimationsManager.Instance.ClearGameEvents();
        SimpleEventsCommonData.NeedShowTutorialAnimation = false; // of a dialog that was closed too early
        Sequence all = new();
        // Lower priorities play first, equal ones together. With priorities 1, 1 and 2, the third
        // waits for both others, and each starts after its own Delay within its group.
        foreach (IGrouping<int, GameEventAnimationBase> group in _gameEventAnimations.GroupBy(static one => one.Priority).OrderBy(static one => one.Key))
        {
            Sequence together = new();
            foreach (GameEventAnimationBase animation in group)
            {
                together.At(animation.Delay, animation.StartAnimation(ContinueGameEventAnimations));
            }
            all.Then(together);
        }
        return all;
    }
}
