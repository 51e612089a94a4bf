/*
 * Serves whichever type it is given; a click hides it, but spends its stored activity only if
 * CheckOutAfterClick is set.
 */
namespace Norvale.Tutorials;

/// <summary>Points at any element.</summary>
public sealed class UniversalTutorialLogic(TutorialType tutorialType) : AutocloseTutorialSetting
{
    public override TutorialType TutorialType => tutorialType;

    public override void OnClick()
    {
        if (CheckOutAfterClick)
        {
            IsActivity = false;
        }
        Hide();
    }
}
