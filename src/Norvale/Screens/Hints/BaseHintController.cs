using Norvale.Data;

namespace Norvale.Screens;

/// <summary>Opens letters for the player. What that costs is the game screen's affair.</summary>
public abstract class BaseHintController(GameScreenController gameController)
{
    /// <param name="result">Letters were opened.</param>
    /// <param name="hintsUsed">How many hints of its kind that took.</param>
    /// <param name="hintedWords">The words through the opened cells that are still to be found.</param>
    public delegate void HintUseResult(bool result, int hintsUsed, IReadOnlyList<WordInfo>? hintedWords);

    protected GameScreenController GameController { get; } = gameController;

    protected CrosswordController Crossword => GameController.CrosswordController;

    public abstract void ShowHint(HintUseResult? onComplete);
}
