/*
 * Shows a message with a background and a button, and brings the cells that are no longer hintable
 * to the front until HideCallback sends them back.
 */
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>After the first parachutes: shows what they opened.</summary>
public sealed class ParachuteTutorialLogic : TutorialSetting
{
    private readonly CellsInFront _opened = new();

    public ParachuteTutorialLogic()
    {
        Combines = [CombineType.Background, CombineType.Button, CombineType.Message];
        OrientationsMessages = [Orientation.GameScreenBottom];
        ShowOnlyOnce = true;
    }

    public override TutorialType TutorialType => TutorialType.Parachute;

    /// <summary>The counter lies above every tutorial already.</summary>
    public override void OnShow()
    {
        base.OnShow();
        // The tutorial must sit on the CrosswordController, or the cast throws. The filter does
        // not ask what opened a cell.
        _opened.Show(((CrosswordController)Node).CharacterCellsList.Where(static cell => !cell.IsHintable));
    }

    public override void HideCallback() => _opened.GoBack();
}
