namespace Norvale.Tutorials;

/// <summary>On which screen a tutorial may show above an open dialog.</summary>
public enum TutorialScreenType
{
    All = 0,
    MainScreen = 1,
    GameScreen = 2,
}
