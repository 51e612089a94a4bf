/*
 * Shows one step of the reward chain and builds the animations that take it from locked through in
 * progress to received. Initialize sets the starting look and takes reward views from the pool;
 * Release must return them before the next Initialize, which only adds to _rewards. The animation
 * methods return tweens for the caller to put in order, but some read or reset the fill as soon as
 * they are called. The flights of the rewards run apart from these tweens, in _flights, and need
 * CompleteFlights to be cut short.
 */
using System.Globalization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>A step of the event's rewards. It begins as the player last saw it, and goes on from there.</summary>
public sealed class SimpleEventsChainsTileView(bool isLast) : RewardTile(isLast)
{
    private const float FillTime = 1.1f, ReceivedTime = 0.4f;

    /// <summary>Where the sound of a whole filling ends; a part of it begins later.</summary>
    private const int FillSoundLength = 53625;

    private readonly List<SimpleEventsChainOfTilesRewardView> _rewards = [];
    private Tween? _flights;

    public enum ViewStatus
    {
        Locked = 0,
        InProgress = 1,
        Received = 2,
    }

    /// <summary>
    /// Stays as Initialize set it, even when animations have moved the tile on.
    /// </summary>
    public ViewStatus InitialStatus { get; private set; }

    /// <summary>None leads to the first one.</summary>
    public SimpleEventsChainOfTilesArrowView? ArrowToThisReward { get; init; }

    /// <param name="progress">How far the player has come, for the one in progress.</param>
    public void Initialize(ViewStatus status, SimpleEventsRewardChainElement step, SimpleEventsProgressAnimationInfo? progress)
    {
        InitialStatus = status;
        ArrowToThisReward?.Initialize(status != ViewStatus.Locked);
        // Two small views take 42 + 6 + 42 = 90 in width; the last tile keeps the large ones,
        // where two take 60 + 44 + 60 = 164.
        bool isSmall = step.Rewards.Count > 1 && !IsLast;
        Rewards.Spacing = isSmall ? 6 : 44;
        foreach (SingleRewardItem reward in step.Rewards)
        {
            SimpleEventsChainOfTilesRewardView view = UIItemsPool.Instance.GetPoolItem<SimpleEventsChainOfTilesRewardView>(Rewards)!;
            string amount = reward.RewardInfo.Amount.ToString(CultureInfo.InvariantCulture);
            view.Initialize(reward.RewardView.Icon.Value, amount, status == ViewStatus.Received ? Theme.White : Theme.TileAmount, reward.RewardInfo, isSmall);
            _rewards.Add(view);
        }
        InProgress.Alpha = status == ViewStatus.InProgress ? 1 : 0;
        Received.Alpha = ReceivedMark.Alpha = status == ViewStatus.Received ? 1 : 0;
        // No progress means an empty fill; the cast keeps 3 of 15 from becoming 0 by whole-number
        // division.
        ProgressFill.Fill = progress is null ? 0 : (float)progress.NewProgressValue / progress.MaxProgressValue;
    }

    public Tween PlayShowInProgressState()
    {
        // Happens at once, not when the tween plays, so a PlayProgressAnimation built right after
        // it measures its distance from 0.
        ProgressFill.Fill = 0;
        Sequence show = new();
        if (ArrowToThisReward is { } arrow)
        {
            show.Then(static () => Play(AudioActionType.SimpleEventsArrowBetweenRewardElementsUnlock)).Then(arrow.PlayUnlockAnimation());
        }
        return show
            .Then(() =>
            {
                InProgress.Alpha = 1;
                Play(AudioActionType.SimpleEventsRewardElementProgressbarOpen);
            })
            .Then(this.ScaleTo(1.055f, 0.45f))
            .Then(this.ScaleTo(1, 0.3f));
    }

    /// <param name="fill">From 0 to 1.</param>
    public Tween PlayProgressAnimation(float fill)
    {
        float distance = fill - ProgressFill.Fill;
        Sequence show = new();
        if (distance > 0)
        {
            // The shorter the way, the later the sound starts: a distance of 0.4 fills in 0.44 s
            // and begins at 53625 - 21450 = 32175, a whole filling at 0.
            int begin = FillSoundLength - (int)(distance * FillSoundLength);
            show.Then(() => AudioController.Instance.PlayAudioAction(
                AudioActionType.SimpleEventsRewardElementProgressbarFilling, playFromPosition: begin, withFade: true));
        }
        // The absolute value keeps the time from being negative when the fill shrinks, which plays
        // without a sound.
        return show.Then(ProgressFill.TweenTo(Picture.TweenableFill, fill, MathF.Abs(distance) * FillTime));
    }

    /// <summary>The rewards leap, and fly to where they are counted.</summary>
    public Tween PlayTileRewardsAnimation()
    {
        // The flights are built only when this step runs, so they start from where the icons are
        // then. They are not part of show, so what follows it does not wait for them to land.
        Sequence show = new Sequence().Then(() =>
        {
            Sequence flights = new();
            foreach (SimpleEventsChainOfTilesRewardView reward in _rewards)
            {
                flights.With(CollectItemsVfxManager.Instance.Show(
                    reward.RewardInfo.Type,
                    reward.IconTransform.WorldCenter,
                    reward.RewardInfo.Amount,
                    oneItem: true,
                    AudioActionType.HintFly,
                    AudioActionType.HintFlyFinish));
            }
            _flights = flights;
        });
        foreach (SimpleEventsChainOfTilesRewardView reward in _rewards)
        {
            show.With(reward.IconTransform.ScaleTo(1.3f, 0.4f, Ease.OutQuart).Repeat(2, thereAndBack: true));
        }
        return show;
    }

    /// <summary>Everything still in flight arrives at once.</summary>
    public void CompleteFlights()
    {
        _flights?.Complete(withSteps: true);
        _flights = null;
    }

    public Tween PlayShowCompletedState()
    {
        // Ends in the look that Initialize gives a received tile: overlay and mark opaque, amounts
        // white.
        Sequence show = new Sequence().Then(Received.FadeTo(1, ReceivedTime)).With(ReceivedMark.FadeTo(1, ReceivedTime));
        foreach (SimpleEventsChainOfTilesRewardView reward in _rewards)
        {
            show.With(reward.Amount.ColorTo(Theme.White, ReceivedTime));
        }
        return show
            .Then(() =>
            {
                Play(AudioActionType.SimpleEventsRewardElementChangeOnFinishedState);
                if (IsLast)
                {
                    Play(AudioActionType.SimpleEventsRewardElementChangeOnFinishedStateForFinalReward);
                }
            })
            .Then(ReceivedMark.ScaleTo(1.1f, 0.3f).Repeat(2, thereAndBack: true));
    }

    public void Release()
    {
        _rewards.ForEach(UIItemsPool.Instance.ReleasePoolItem);
        _rewards.Clear();
    }

    private static void Play(AudioActionType sound) => AudioController.Instance.PlayAudioAction(sound);
}
