using System.Numerics;
using Kiln;
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>Points at a cell that the finger can open.</summary>
public sealed class FingerUsingTutorial(CrosswordController crosswordController) : TutorialSetting
{
    /// <summary>How far the fingertip lies below the middle of the cell, in world units.</summary>
    private const float BelowCell = 0.2f;

    public override TutorialType TutorialType => TutorialType.FingerHintUsing;

    public static FingerUsingTutorial On(CrosswordController crossword) => new(crossword)
    {
        Combines = [CombineType.HandClick],
        EventClick = crossword,
        Priority = 1, // the player waits for this one
    };

    public override void OnShow()
    {
        base.OnShow();
        TutorialsController.Instance.FullScreenTutorialIsActive = true;
    }

    public override void Hide()
    {
        base.Hide();
        TutorialsController.Instance.FullScreenTutorialIsActive = false;
    }

    public override void OnClick()
    {
        if (IsShown)
        {
            base.OnClick();
        }
    }

    public override void GetPointInfo(out Vector2 point, out float rotation, out Vector2 lookAt)
    {
        base.GetPointInfo(out point, out rotation, out lookAt);
        Node? cell = crosswordController.CharacterCellsList.Find(cell => cell.IsHintable && !crosswordController.IsFound(cell));
        (point, lookAt) = cell is null ? default : (cell.WorldPosition - new Vector2(0, BelowCell), cell.WorldPosition);
    }
}
