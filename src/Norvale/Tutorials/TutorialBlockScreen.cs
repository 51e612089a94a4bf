namespace Norvale.Tutorials;

/// <summary>Keeps the player from the screen for a while.</summary>
public sealed class TutorialBlockScreen : TutorialSetting
{
    public override TutorialType TutorialType => TutorialType.TutorialBlockScreen;
}
