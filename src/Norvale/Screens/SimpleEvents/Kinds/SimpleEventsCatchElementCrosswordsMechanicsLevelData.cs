namespace Norvale.Screens;

/// <summary>How often the player may still miss what lies on the crossword.</summary>
public sealed class SimpleEventsCatchElementCrosswordsMechanicsLevelData
{
    public int InitialAttemptsToCatchElement { get; init; }

    public int CurrentAttemptsToCatchElement { get; set; }
}
