using Kiln;
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>Shows what a kind of event has changed.</summary>
public interface IAnimationGameEventView
{
    GameEventAnimationType GameEventType { get; }

    bool IsVisible => true;

    /// <summary>As it was before the event.</summary>
    void SetupViewState(GameEventAnimationInfoBase info);

    /// <summary>Animates to the present state.</summary>
    Tween UpdateViewState(GameEventAnimationInfoBase info);

    void ResetView()
    {
    }
}
