using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.EventsCounter;
using Norvale.Services.Purchases;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Opens the first screen, lets the loading screen go, and answers the back key for the rest of the game.</summary>
public sealed class GameSceneController : BaseSceneController
{
    private const float FadeDuration = 1;

    /// <summary>Nobody thinks about a word for this long: after it, time no longer counts as playing.</summary>
    private const float IdleSeconds = 90;

    /// <summary>The player's stage has a picture that waits to be shown.</summary>
    private string? _currentStageBackSource;

    public required LoadingScreen LoadingScreen { get; init; }

    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    /// <summary>The picture on the screen counts only if it is the stage's own and was the last one that came.</summary>
    public static bool IsOldSource(string? savedBackSource, string currentStageBackSource, string lastSavedBackSource) =>
        savedBackSource != currentStageBackSource || savedBackSource != lastSavedBackSource;

    public override async Task Setup()
    {
        ScreensRouter.Instance.OnStateChanged += TryChangeBackground;
        GameEventsCounter.Instance.SubscribeToEvents();
        Guard.Run(AnalyticsController.Instance, ReportStart);
        Guard.Run(Segment.Instance, static segment => segment.UpdateSegments());
        await GameLogic.Instance.FinalInitialize();
        ScreensRouter.Instance.GameStart();
        await Wait.Frame();
        GameSceneLoadingProgress.Instance.Release();
        ChaptersDataLoader.Instance.LoadNearestChapters();
        Tween unblur = GlobalChapterBackgroundView.Instance.PlayBlurAnimation(0, FadeDuration);
        if (ScreensRouter.ItIsHardLevelTutorial)
        {
            unblur.Completed += static () => GlobalChapterBackgroundView.Instance.PlayBlurAnimation(1, FadeDuration);
        }
        LoadingScreen.FadeTo(0, FadeDuration).Completed = OnLoadingComplete;
        PurchasesController.Instance.UpdateStoreItems();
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
        CheckCurrentStageBackground();
        Localization.Instance.Controller.OnLanguageChange += CheckCurrentStageBackground;
        GameSettings.OnUpdate += CheckCurrentStageBackground;
        SaveManager.Instance.ReadProgress().Forget();
        AnalyticsHelper.GameScreen.TrackGameLoadingComplete();
    }

    private static void ReportStart(AnalyticsController analytics)
    {
        PlayerIdleChecker.Instance.Subscribe(IdleSeconds, analytics.StopTrackLevelTime, analytics.ContinueTrackLevelTime);
        if (Settings.SessionNumber == 1)
        {
            analytics.TrackNewInstall();
        }
        analytics.TrackRetention();
        AnalyticsHelper.Shop.TrackMonthIapProperty();
        AnalyticsHelper.Revenue.CheckTimeForAPeriodRevenueAndTrackIfNeed();
        analytics.TrackABSegmentKeywords(GameSettings.Instance.SystemSettings.Keywords);
    }

    /// <summary>
    /// The picture on the screen may be an old one, one that had to help out, or one from the journey in another language or
    /// before new settings came.
    /// </summary>
    private void CheckCurrentStageBackground()
    {
        _currentStageBackSource = null;
        ChaptersDataProvider provider = ChaptersDataProvider.Instance;
        ChapterStageInfo stage = GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0);
        bool isOld = IsOldSource(provider.CurrentBackgroundSource, stage.ReadyBackSource, provider.LastSuccessfullyLoadedBackgroundSource);
        provider.ActualBackgroundLoaded = !isOld;
        if (isOld)
        {
            provider.GetStageBackgroundSpriteFromCallback(stage, _ =>
            {
                if (IsOfCurrentStage(stage.ReadyBackSource))
                {
                    _currentStageBackSource = stage.ReadyBackSource;
                    TryChangeBackground();
                }
            });
        }
    }

    /// <summary>Never behind a level that is being played. Until then the player may have gone on to another stage.</summary>
    private void TryChangeBackground()
    {
        if (_currentStageBackSource is not { } source || ScreensRouter.Instance.CurrentGameState == AppScreenType.Game)
        {
            return;
        }
        _currentStageBackSource = null;
        if (IsOfCurrentStage(source))
        {
            ChaptersDataProvider.Instance.CurrentBackgroundSource = source;
            GlobalChapterBackgroundView.Instance.LoadAndSetupCurrentChapterTexture(withAnimation: true, FadeDuration);
        }
    }

    private static bool IsOfCurrentStage(string source) => source == GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0).ReadyBackSource;
}
