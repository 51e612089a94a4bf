namespace Norvale.Screens;

/// <summary>What the game points to when the player is stuck. In lower case, the names go to analytics.</summary>
public enum DeadlockTarget
{
    None = 0,
    Lamp = 1,
    Finger = 2,
    Rewarded = 3,
    Plane = 4,
    Rv_cell = 5,
}
