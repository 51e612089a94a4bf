namespace Norvale.Tutorials;

/// <summary>Locks the screen for a while.</summary>
public sealed class TutorialBlockScreen : TutorialSetting
{
    public override TutorialType TutorialType => TutorialType.TutorialBlockScreen;
}
