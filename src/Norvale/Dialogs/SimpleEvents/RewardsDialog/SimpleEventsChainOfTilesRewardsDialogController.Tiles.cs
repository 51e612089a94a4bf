/*
 * Sets each tile to the progress the player last saw in this dialog, then builds one sequence that
 * carries the tiles to the present state. UpdateTilesViews does both, the second only if the
 * progress has grown since. The sequence relies on the InitialStatus and the fill of the tiles, so
 * their initial state has to be set first. It is kept in _showAnimation, through which it can be
 * cut short.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

// The tiles: first as the player last saw them, then one after the other up to the present state.
public sealed partial class SimpleEventsChainOfTilesRewardsDialogController
{
    private const float PauseAfter = 2, FastDelay = 0.5f, FastFillDelay = 1.3f;

    private void UpdateTilesViews(List<int> paid)
    {
        SimpleEventRewardsProgressData progress = _data.ProgressData;
        int seen = progress.AccumulatedPreviousVisualUiDialogProgress;
        UpdateViewsInitialState(seen);
        if (seen < progress.AccumulatedProgress)
        {
            _showAnimation = PlayDialogAnimations(paid, progress.RewardedProgress).Interval(PauseAfter);
        }
    }

    private void UpdateViewsInitialState(int seen)
    {
        int index = 0;
        foreach ((SimpleEventsRewardChainElement step, int from, int to) in _data.Steps)
        {
            // A step includes its from and excludes its to. For one from 10 to 25, 9 seen points
            // leave it locked, 13 put it in progress with 3 points, and 25 make it received.
            SimpleEventsChainsTileView.ViewStatus status = seen < from ? SimpleEventsChainsTileView.ViewStatus.Locked
                : seen >= to ? SimpleEventsChainsTileView.ViewStatus.Received
                : SimpleEventsChainsTileView.ViewStatus.InProgress;
            _rewardsTilesViews.Tiles[index++].Initialize(
                status,
                step,
                status == SimpleEventsChainsTileView.ViewStatus.InProgress ? new(0, seen - from, step.AmountOfPointsToUnlock) : null);
        }
    }

    /// <summary>Every tile that was just paid, then the one in progress. The last look at an old event shows all of it at once.</summary>
    private Sequence PlayDialogAnimations(List<int> paid, int rewardedProgress)
    {
        Sequence show = new();
        if (_isOldEventLastShow)
        {
            show.Interval(FastDelay);
        }
        int index = 0;
        foreach ((_, _, int to) in _data.Steps)
        {
            SimpleEventsChainsTileView tile = _rewardsTilesViews.Tiles[index];
            // The index moves on here, before the continue below, so it keeps up with the loop for
            // skipped tiles too.
            bool isPaid = paid.Contains(index++);
            if (tile.InitialStatus == SimpleEventsChainsTileView.ViewStatus.Received)
            {
                continue;
            }
            if (tile.InitialStatus == SimpleEventsChainsTileView.ViewStatus.Locked)
            {
                Append(tile.PlayShowInProgressState(), FastDelay);
            }
            if (isPaid)
            {
                Append(
                    new Sequence().Then(tile.PlayProgressAnimation(1)).Then(tile.PlayTileRewardsAnimation()).Then(tile.PlayShowCompletedState()),
                    FastFillDelay);
            }
            else
            {
                SimpleEventsProgressAnimationInfo next = Info.ButtonProgressAnimationInfo(_data, onlyProgress: true);
                Append(tile.PlayProgressAnimation(MathF.Min(1, (float)next.NewProgressValue / next.MaxProgressValue)), FastFillDelay);
            }
            // This tile is not rewarded yet, so those after it stay as they are: with ends at 10,
            // 25 and 45 and 25 rewarded, the loop stops at the third.
            if (rewardedProgress < to)
            {
                break;
            }
        }
        return show;

        // At sets a fixed time, so the tiles play side by side; Then lines them up. Both change
        // show itself, which is why the result is dropped.
        void Append(Tween tween, float fastPlace) => _ = _isOldEventLastShow ? show.At(fastPlace, tween) : show.Then(tween);
    }
}
