namespace Norvale.Tutorials;

/// <summary>Points at the cell that a video opens. Which one that is changes.</summary>
public sealed class RewardCellTutorialLogic : AutocloseTutorialSetting
{
    public override TutorialType TutorialType => TutorialType.DeadlineRewardCellButton;

    public override void OnClick() => Hide();
}
