namespace Norvale.Looks;

/// <summary>What lies behind the screens (below 0) and above them, from below upwards.</summary>
public static class Layers
{
    public const int Scenery = -10;
    public const int AdBanner = 2;
    public const int FlyingLetters = 5;

    /// <summary>Above it, one by one, lies what may still be touched on a locked game screen.</summary>
    public const int GameScreenLock = 6;

    public const int Tutorials = 8;

    /// <summary>What a tutorial talks about, when it stays where it is.</summary>
    public const int ShownByTutorial = 9;
    public const int Dialogs = 10;
    public const int TutorialsOverDialogs = 12;

    /// <summary>What a dialog gives lands on them.</summary>
    public const int SidePanels = 15;
    public const int ItemFlights = 20;

    /// <summary>An ad covers everything that the game shows.</summary>
    public const int AdBreak = 25;

    /// <summary>Developers look at everything from here.</summary>
    public const int Console = 28;

    /// <summary>Hides the screens while they are made.</summary>
    public const int LoadingScenery = 30;
    public const int LoadingScreen = 40;

    /// <summary>What must be answered before the game begins.</summary>
    public const int Agreements = 45;
}
