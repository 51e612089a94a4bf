using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.GameLogicModules;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.EventsCounter;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;

namespace Norvale.Scenes;

/// <summary>Opens the first screen, lets the loading screen go, and answers the back key for the rest of the game.</summary>
public sealed class GameSceneController : BaseSceneController
{
    private const float FadeDuration = 1;

    public required LoadingScreen LoadingScreen { get; init; }

    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    public override async Task Setup()
    {
        GameEventsCounter.Instance.SubscribeToEvents();
        if (Settings.SessionNumber == 1)
        {
            AnalyticsController.Instance.TrackNewInstall();
        }
        AnalyticsController.Instance.TrackRetention();
        AnalyticsHelper.Shop.TrackMonthIapProperty();
        AnalyticsController.Instance.TrackABSegmentKeywords(GameSettings.Instance.SystemSettings.Keywords);
        Segment.Instance.UpdateSegments();
        await GameLogic.Instance.FinalInitialize();
        ScreensRouter.Instance.GameStart();
        await Wait.Frame();
        GameSceneLoadingProgress.Instance.Release();
        GlobalChapterBackgroundView.Instance.PlayBlurAnimation(0, FadeDuration);
        LoadingScreen.FadeTo(0, FadeDuration).Completed = OnLoadingComplete;
        Settings.LastLaunchGameTime = Host.Current.Clock.LocalNow;
        await Wait.Frame();
    }

    protected override void OnCloseScene()
    {
        ScreensRouter router = ScreensRouter.Instance;
        router.Screens[router.CurrentScreen].OnBack(false);
    }

    private void OnLoadingComplete()
    {
        GlobalChapterBackgroundView.Instance.SetCanvasOrderToDefaultState();
        LoadingScreen.Active = false;
        ScreensRouter.Instance.IsScreenReady = true;
        SaveManager.Instance.ReadProgress().Forget();
        AnalyticsHelper.GameScreen.TrackGameLoadingComplete();
    }
}
