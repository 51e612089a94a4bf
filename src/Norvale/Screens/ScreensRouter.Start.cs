/*
 * Chooses the first screen and finishes the start once it is in place. GameStart enters a level or
 * the menu without animation, so the screen is entered but not yet shown. FinishStart then shows
 * it through OnLoadingDialogClosed, waits under a lock until IsScreenReady, and only then turns on
 * the tutorials.
 */
using Kiln;
using Norvale.Data;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Tutorials;

namespace Norvale.Screens;

public sealed partial class ScreensRouter
{
    /// <summary>The player's next level leads word by word.</summary>
    public static bool ItIsHardLevelTutorial =>
        GameSettings.Instance.TutorialSystemSettings.TryGetTutorialSettingsForCurrentLevel(
            LevelInfo.LevelType.Default, GameLevelData.Current.ChaptersUnlockedLevelId) is HardTutorialSettingsComponent;

    /// <summary>Opens the first screen. A beginner starts right in a level.</summary>
    public void GameStart()
    {
        if (BeginsWithLevel() && Screens.ContainsKey(AppScreenType.Game))
        {
            IsScreenReady = true;
            AnalyticsController.LevelOpenSource = "auto";
            ShowGameScreen(null, animated: false, forceReinit: false);
        }
        else
        {
            ShowMainScreen(MainScreenPanel.MainMenu, animated: false, forceReinit: false);
        }
        FinishStart().Forget();
    }

    private static bool BeginsWithLevel()
    {
        if (ItIsHardLevelTutorial)
        {
            return true;
        }
        int levelId = GameLevelData.Current.ChaptersUnlockedLevelId;
        bool opensByItself = GameSettings.Instance.TutorialSystemSettings.GetNextLevelSettings()?
            .Components.HasComponent<AutoOpenOnGameStartSettingsComponent>() == true;
        // With an UnlockLevelId of 5, levels 0 to 3 open at once and level 4 starts in the menu,
        // unless a tutorial opens it.
        return opensByItself || levelId < GameSettings.Instance.ScreensSettings.MainScreen.UnlockLevelId - 1;
    }

    private async Task FinishStart()
    {
        // The lock is up before the screen begins to live. LockWhile also gives up after its time
        // limit, so the steps below run even if the screen never reports ready.
        Task ready = LockWhile(Wait.Until(() => IsScreenReady));
        OnLoadingDialogClosed();
        await ready;
        TutorialsController.Instance.Enabled = true;
        if (CurrentScreen == AppScreenType.Main)
        {
            Placements.Instance.Activate(PlacementType.MainScreenGameStart);
        }
    }
}
