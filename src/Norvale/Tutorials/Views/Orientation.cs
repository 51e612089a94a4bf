namespace Norvale.Tutorials;

/// <summary>Where a tutorial's message stands: beside the element, or at one of the fixed places.</summary>
public enum Orientation
{
    Left = 0,
    Right = 1,
    Top = 2,
    Bottom = 3,
    GameScreenBottom = 4,
    GameScreenCenter = 5,
    GameScreenTop = 6,
}
