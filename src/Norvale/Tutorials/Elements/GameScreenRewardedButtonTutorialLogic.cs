/*
 * Gives the base class its key and type, and answers false to whether hiding tracks a step.
 */
namespace Norvale.Tutorials;

public sealed class GameScreenRewardedButtonTutorialLogic() : TrackedTutorialSetting("rewarded_tutor_pointer")
{
    public override TutorialType TutorialType => TutorialType.GameScreenRewardedButton;

    protected override bool TracksStepOnHide => false;
}
