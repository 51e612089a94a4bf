namespace Norvale.GamePlacements;

/// <summary>The moments at which an offer may open. Configuration and stored data know them by name.</summary>
public enum PlacementType
{
    None = 0,

    /// <summary>The game begins with the main screen.</summary>
    MainScreenGameStart = 1,

    MainScreenLevelComplete = 2,
    MainScreenLevelCompleteWithInterstitial = 3,
    BackToMainScreenFromGameScreen = 4,
    BackToMainScreenFromBackground = 5,
    GameScreenLevelStartWithInterstitial = 6,
    GameScreenLevelStart = 7,
    GameScreenLevelReopen = 8,
    FinalScreenLevelCompleteWithInterstitial = 9,
    FinalScreenLevelComplete = 10,
    ExitStore = 11,
}
