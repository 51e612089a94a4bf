namespace Norvale.Screens.Final.GameEventsAnimations.Enums;

/// <summary>What can happen in a level that is celebrated after it.</summary>
public enum GameEventAnimationType
{
    None = 0,
    SimpleEventsProgress = 1,
}
