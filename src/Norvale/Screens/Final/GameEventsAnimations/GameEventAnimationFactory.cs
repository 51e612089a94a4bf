/*
 * Picks the animation class by the info's GameEventAnimationType; None, like any value without an
 * arm, throws, so a new kind needs its arm here.
 */
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens.Final.GameEventsAnimations;

public sealed class GameEventAnimationFactory
{
    public GameEventAnimationBase GetAnimation(GameEventAnimationInfoBase info, IAnimationGameEventView? view) => info.GameEventAnimationType switch
    {
        GameEventAnimationType.SimpleEventsProgress => new SimpleEventsProgressGameEventAnimation(info, view),
        _ => throw new ArgumentOutOfRangeException(nameof(info), info.GameEventAnimationType, "Nothing shows such an event."),
    };
}
