using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>Something that happened in a level and is celebrated after it.</summary>
public abstract class GameEventAnimationInfoBase
{
    public abstract GameEventAnimationType GameEventAnimationType { get; }

    /// <summary>The next one of its kind is added to it, instead of being celebrated separately.</summary>
    public abstract bool Cumulative { get; }

    public abstract void MergeEventData(GameEventAnimationInfoBase eventInfo);
}
