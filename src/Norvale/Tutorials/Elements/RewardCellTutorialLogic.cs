using Norvale.Dialogs.Reward;

namespace Norvale.Tutorials;

/// <summary>Points at the cell that a video opens. Which one that is changes.</summary>
public sealed class RewardCellTutorialLogic : AutocloseTutorialSetting
{
    public override TutorialType TutorialType => TutorialType.DeadlineRewardCellButton;

    public override void OnClick() => Hide();

    /// <param name="button">The button on the cell.</param>
    /// <param name="isSetRotation">The hand turns as the button wants it to.</param>
    public void SetValuesFromCellRewardedButton(CellRewardedButton button, bool isSetRotation)
    {
        PointPosition = button.SimpleHandPointer;
        PointRotation = isSetRotation ? button.SimpleHandPointer : PointRotation;
        EventClick = button;
        if (IsLive)
        {
            ListenTo(button);
        }
    }
}
