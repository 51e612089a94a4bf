using Kiln;
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>Shows one thing that happened in the level, before the level itself is counted.</summary>
public abstract class GameEventAnimationBase(GameEventAnimationInfoBase info, IAnimationGameEventView? view)
{
    public GameEventAnimationType GameEvent => GameEventInfo.GameEventAnimationType;

    /// <summary>The lowest comes first; equal numbers play together.</summary>
    public virtual int Priority => 0;

    /// <summary>After the others of its priority have begun.</summary>
    public virtual float Delay => 0;

    protected GameEventAnimationInfoBase GameEventInfo { get; } = info;

    protected IAnimationGameEventView? GameEventView { get; } = view;

    /// <summary>Shows how it was before the level.</summary>
    public virtual void InitViewState() => GameEventView?.SetupViewState(GameEventInfo);

    /// <param name="continueAnimationSequence">Told at the end whether the animations that follow still play.</param>
    public virtual Tween StartAnimation(Action<bool> continueAnimationSequence) => new Sequence();
}
