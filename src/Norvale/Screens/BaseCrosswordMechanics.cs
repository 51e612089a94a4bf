namespace Norvale.Screens;

/// <summary>Something special about the crossword that the player is at.</summary>
public abstract class BaseCrosswordMechanics(IPlayedCrossword crosswordController)
{
    public IPlayedCrossword CrosswordController { get; } = crosswordController;

    /// <summary>Which kind it is: one flag.</summary>
    public abstract CrosswordMechanics CrosswordMechanics { get; }

    public abstract bool ExistsAtLevel { get; }
}
