using Kiln;
using Norvale.Data;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>Something special about a level: it marks cells, shows itself on them, and reacts to what the player finds.</summary>
public abstract class BaseCrosswordMechanics(CrosswordController crosswordController)
{
    public CrosswordController CrosswordController { get; } = crosswordController;

    /// <summary>Which kind it is: one flag.</summary>
    public abstract CrosswordMechanics CrosswordMechanics { get; }

    public virtual IReadOnlyList<TutorialType> AllMechanicsTutorials => [];

    /// <summary>It may take part in this level.</summary>
    public abstract bool IsAvailable { get; }

    /// <summary>It is on the board now.</summary>
    public abstract bool ExistsAtLevel { get; }

    public virtual void OnCrosswordSetup() => Subscribe();

    public virtual void Unsubscribe()
    {
        foreach (CrosswordCharacterController cell in CrosswordController.CharacterCellsList)
        {
            cell.Hinted -= OnCharacterHinted;
            cell.Found -= OnCharacterFound;
            cell.MechanicsUpdate -= OnMechanicsUpdated;
        }
    }

    /// <summary>The player sees the level.</summary>
    public virtual void OnShown()
    {
    }

    /// <param name="hintAnimation">Has not begun yet, so more can be added to it.</param>
    public virtual void OnCharacterHinted(CrosswordCharacterController cell, Tween hintAnimation)
    {
    }

    /// <inheritdoc cref="OnCharacterHinted"/>
    public virtual void OnCharacterFound(CrosswordCharacterController cell, Tween foundAnimation)
    {
    }

    public virtual void OnWordFound(WordInfo word, bool fromHint)
    {
    }

    public virtual void OnBonusWordFound(string word)
    {
    }

    public virtual void OnMechanicsUpdated(CrosswordCharacterController cell)
    {
    }

    /// <summary>True when it has stored the level itself, so that the board need not.</summary>
    public virtual bool SaveCrosswordState(LevelInfo levelInfo, IReadOnlyList<string> alreadyFoundWords) => false;

    public virtual void OnLevelComplete()
    {
    }

    public virtual void OnWordAlreadyFound()
    {
    }

    public virtual void OnWrongWordFound(string word)
    {
    }

    private void Subscribe()
    {
        foreach (CrosswordCharacterController cell in CrosswordController.CharacterCellsList)
        {
            cell.Hinted += OnCharacterHinted;
            cell.Found += OnCharacterFound;
            cell.MechanicsUpdate += OnMechanicsUpdated;
        }
    }
}
