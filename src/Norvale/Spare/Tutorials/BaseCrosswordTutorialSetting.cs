/*
 * Brings the cells that a subclass chooses to the front while the tutorial is shown. OnShow asks
 * for the cells, raises them and then calls the hooks for each cell and for the whole;
 * HideCallback sends them back, the last one first, and calls the hook that can undo the setup.
 */
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>Explains cells of the crossword.</summary>
public abstract class BaseCrosswordTutorialSetting(CrosswordController crosswordController) : TutorialSetting
{
    private readonly CellsInFront _characters = new();

    protected CrosswordController CrosswordController { get; } = crosswordController;

    /// <summary>It waits for its cells, whatever the player has seen.</summary>
    protected override bool CanCheckInTutorialController => true;

    public override void OnShow()
    {
        IsShown = true;
        // Only null ends the tutorial here. An empty list goes on to OnTutorialActivation with no
        // cell raised.
        if (GetCharactersForTutorial() is not { } cells)
        {
            Hide();
            return;
        }
        _characters.Show(cells);
        cells.ForEach(ShowCrosswordCharacterAdditionalSetup);
        OnTutorialActivation();
    }

    public override void OnClick()
    {
        // Clicks that come while the tutorial is not shown are ignored.
        if (IsShown)
        {
            base.OnClick();
        }
    }

    public override void HideCallback()
    {
        if (ShowOnlyOnce)
        {
            IsActivity = false;
        }
        _characters.GoBack(HideCrosswordCharacterAdditionalSetup);
    }

    /// <summary>Null when there is nothing to explain after all.</summary>
    protected abstract List<CrosswordCharacterController>? GetCharactersForTutorial();

    protected virtual void ShowCrosswordCharacterAdditionalSetup(CrosswordCharacterController cell)
    {
    }

    protected virtual void OnTutorialActivation()
    {
    }

    /// <summary>
    /// Called when the cell's layer has already been reset.
    /// </summary>
    protected virtual void HideCrosswordCharacterAdditionalSetup(CrosswordCharacterController cell)
    {
    }
}
