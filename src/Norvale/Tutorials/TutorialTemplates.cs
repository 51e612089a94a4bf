using System.Numerics;
using Kiln;

namespace Norvale.Tutorials;

/// <summary>How the tutorials of the game look.</summary>
public static class TutorialTemplates
{
    /// <summary>Seconds after which a hand that only points is understood, or in the way.</summary>
    public const float PointingTime = 6;

    private const float MessageSpacing = 40 / Node.UnitsPerWorld;

    /// <summary>Lifts the element in front of the darkened screen while the guide explains it, once.</summary>
    /// <param name="tutorial">What the guide explains.</param>
    /// <param name="element">A click on it ends the tutorial.</param>
    /// <param name="fingertip">Where the hand points, from the middle of the element.</param>
    public static TutorialSetting Explaining(this TutorialSetting tutorial, Node element, Vector2 fingertip)
    {
        tutorial.Combines = [CombineType.Background, CombineType.Button, CombineType.Message, CombineType.HandPointer];
        tutorial.CurrentTypeParent = TypeParent.ViewToTutorial;
        (tutorial.OrientationsMessages, tutorial.ConstantSpacing) = ([Orientation.Top], MessageSpacing);
        tutorial.ShowOnlyOnce = true;
        return tutorial.On(element, fingertip);
    }

    /// <summary>A hand taps the element while the game goes on below.</summary>
    /// <param name="tutorial">What it leads to.</param>
    /// <param name="element">A click on it ends the tutorial.</param>
    /// <param name="fingertip">Where the hand points, from the middle of the element.</param>
    public static TutorialSetting PointingAt(this TutorialSetting tutorial, Node element, Vector2 fingertip)
    {
        tutorial.Combines = [CombineType.HandClick];
        tutorial.DontResetSelectedLetters = true;
        return tutorial.On(element, fingertip);
    }

    /// <summary>Points at help for a while, every time that the player is stuck.</summary>
    public static TutorialSetting DeadlockHelp(TutorialType type, Node element, Vector2 fingertip) =>
        new UniversalTutorialLogic(type) { AutocloseAfterSec = PointingTime, CheckOutAfterClick = false }.PointingAt(element, fingertip);

    /// <summary>The same for the cell that an ad would open, which is only known later.</summary>
    public static RewardCellTutorialLogic RewardCell() => new()
    {
        AutocloseAfterSec = PointingTime,
        CheckOutAfterClick = false,
        Combines = [CombineType.HandClick],
        DontResetSelectedLetters = true,
    };

    private static TutorialSetting On(this TutorialSetting tutorial, Node element, Vector2 fingertip)
    {
        SimpleHandPointer pointer = SimpleHandPointer.On(element, fingertip);
        tutorial.Pointer = pointer;
        // On the left of the element it is a left hand. It always turns towards something, if only to what lies straight above it.
        tutorial.LookAtPointPosition = fingertip.X < 0 ? pointer : null;
        tutorial.EventClick = element as IEventClick;
        return tutorial;
    }
}
