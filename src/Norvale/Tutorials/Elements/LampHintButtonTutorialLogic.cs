/*
 * Gives the base class the key and the type of the lamp hint's tutorial.
 */
namespace Norvale.Tutorials;

public sealed class LampHintButtonTutorialLogic() : TrackedTutorialSetting("hint_lamp_tutor")
{
    public override TutorialType TutorialType => TutorialType.LampHintButton;
}
