/*
 * Gives the base class the key and the type of the finger hint's tutorial.
 */
namespace Norvale.Tutorials;

public sealed class FingerHintButtonTutorialLogic() : TrackedTutorialSetting("hint_finger_tutor")
{
    public override TutorialType TutorialType => TutorialType.FingerHintButton;
}
