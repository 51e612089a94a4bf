/*
 * Gives the free spin pointer its type and analytics name, and turns both global steps off,
 * leaving the BI events.
 */
namespace Norvale.Tutorials;

public sealed class WheelOfFortuneFreeSpinButtonTutorialLogic() : TrackedTutorialSetting("wheel_fortune_free_spin_finger_tutor")
{
    public override TutorialType TutorialType => TutorialType.WheelOfFortuneFreeSpinButton;

    protected override bool TracksStepOnShow => false;

    protected override bool TracksStepOnHide => false;
}
