/*
 * Builds every screen from its template, keeps one current, and takes each switch through the same
 * steps: BeforeHide, Leave, Enter, then Show. ShowScreen does this at once, or hands over to
 * ShowBehindClouds, which hangs the steps on the events of the loading dialog. If a new chapter is
 * due, its background dialog comes between the clouds and the switch. The current screen lives in
 * _currentScreen, which EnterState sets before the new screen opens. Setup must have filled
 * Screens before the first switch.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Services.Analytics;
using Norvale.Services.Saves;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Screens;

/// <summary>Owns the screens and switches between them, at once or behind the clouds of the loading dialog.</summary>
public sealed partial class ScreensRouter : BaseMonoSystem<ScreensRouter>
{
    /// <summary>
    /// Starts at Main although nothing has been opened yet, so Screens needs a Main entry even when
    /// the game begins with a level.
    /// </summary>
    private readonly Data<AppScreenType> _currentScreen = new(AppScreenType.Main);
    private readonly NewChapterViewHelper _newChapterViewHelper = new();

    public ScreensRouter() => Anchor = Anchor.Fill;

    /// <summary>The player is in the menu, plays, or looks at a finished level. Told at every switch, also to the same state.</summary>
    public event Action? OnStateChanged;

    /// <summary>The templates: functions that make a screen.</summary>
    public required IReadOnlyList<Func<BaseScreenController>> ScreenTemplates { get; init; }

    public Dictionary<AppScreenType, BaseScreenController> Screens { get; } = [];

    /// <summary>The counters that come in from the side.</summary>
    public PlayerItemPanelsSorter PlayerItemPanelsSorter { get; private set; } = null!;

    public Data<AppScreenType>.Read CurrentScreen => _currentScreen.ReadInfo;

    /// <summary>
    /// Follows the current screen except after FinishLevel, when it is Final while CurrentScreen
    /// remains Game.
    /// </summary>
    public AppScreenType CurrentGameState { get; private set; } = AppScreenType.Main;

    /// <summary>The first screen is in place and the loading screen has gone.</summary>
    public bool IsScreenReady { get; set; }

    /// <summary>The level that the game screen was last opened with; null is the next one on the player's way.</summary>
    public LevelInfo? LevelInfo { get; private set; }

    public override async Task Setup()
    {
        await base.Setup();
        foreach (Func<BaseScreenController> template in ScreenTemplates)
        {
            BaseScreenController screen = template();
            // Made inactive before it is added, so that no screen comes alive merely by joining
            // the tree.
            screen.Active = false;
            Add(screen);
            Screens[screen.AppScreenType] = screen;
        }
        Add(PlayerItemPanelsSorter = new PlayerItemPanelsSorter());
        // Counters brought in for one screen must not hang over the next.
        CurrentScreen.OnChange += _ => PlayerItemPanelsSorter.HideAllPanelsInstant();
        await Wait.Frame();
    }

    public void ShowGameScreen(LevelInfo? levelInfo, bool animated, bool forceReinit)
    {
        LevelInfo = levelInfo;
        // Set before the switch, so that it is in place when the game screen opens.
        GameScreenHelper.SelectedLevelType = levelInfo?.Type ?? LevelInfo.LevelType.Default;
        ShowScreen(AppScreenType.Game, forceReinit, animated, null, canShowNewChapter: true);
    }

    public void ShowMainScreen(MainScreenPanel panel, bool animated, bool forceReinit) =>
        ShowScreen(
            AppScreenType.Main,
            forceReinit,
            animated,
            screen => ((MainScreenController)screen).ShowScreen(panel, animated: false),
            canShowNewChapter: false);

    /// <summary>
    /// Unless animated, the screen is entered but its Show is not called here;
    /// OnLoadingDialogClosed does that, as at the start of the game.
    /// </summary>
    public void ShowScreen(
        AppScreenType screenType,
        bool forceReinit,
        bool animated,
        Action<BaseScreenController>? onInitialized,
        bool canShowNewChapter)
    {
        AnalyticsController.Instance.TrackScreen(screenType);
        BaseScreenController current = Screens[_currentScreen.Value], shown = Screens[screenType];
        if (screenType == AppScreenType.Main)
        {
            HideBanner();
        }
        if (animated && DialogsManager.Instance.ShowLoadingDialog() is { } clouds)
        {
            ShowBehindClouds(clouds, current, shown, onInitialized, canShowNewChapter);
            return;
        }
        // The same screen is left only when forceReinit asks for it. The first call for the menu
        // finds Main as both current and shown, so it is entered without being left.
        if (current != shown || forceReinit)
        {
            Guard.Run(current, static screen => screen.BeforeHide());
            Leave(current);
        }
        Enter(shown);
        onInitialized?.Invoke(shown);
        if (animated)
        {
            Show(withFade: true); // no clouds came, so nobody else will
        }
        else
        {
            ShowBannerAfterDialogs();
        }
    }

    /// <summary>Whatever covered the screen has gone.</summary>
    public void OnLoadingDialogClosed() => ShowCurrent(withFade: false);

    /// <summary>The level is over; the game screen stays.</summary>
    public void FinishLevel()
    {
        CurrentGameState = AppScreenType.Final;
        OnStateChanged?.Invoke();
    }

    private void ShowBehindClouds(
        LoadingDialogController clouds,
        BaseScreenController current,
        BaseScreenController shown,
        Action<BaseScreenController>? onInitialized,
        bool canShowNewChapter)
    {
        // The old screen is told to hide only once the clouds cover it. Closing them right away
        // sets off the close events that carry the rest of the switch.
        clouds.OnOpen += _ =>
        {
            Guard.Run(current, static screen => screen.BeforeHide());
            DialogsManager.Instance.TryCloseNotification();
            clouds.CloseDialog();
        };
        if (canShowNewChapter && _newChapterViewHelper.TryShowNewChapter())
        {
            clouds.OnClose += _ => ShowNewChapter(current, shown);
            return;
        }
        // The switch happens as the clouds begin to part, so the new screen is already there
        // behind them; it begins to live when they have gone.
        clouds.OnCloseStart += _ => Switch(current, shown);
        clouds.OnClose += _ => Show(withFade: false);
        // Runs at once, before the clouds have closed and before the screen is entered, unlike in
        // the path without clouds.
        onInitialized?.Invoke(shown);
    }

    private void ShowNewChapter(BaseScreenController current, BaseScreenController shown)
    {
        if (DialogsManager.Instance.ShowNewChapterBackgroundDialog(
            ChaptersDataProvider.Instance.ActualBackgroundLoaded, current.AppScreenType == AppScreenType.Main) is { } chapter)
        {
            chapter.OnClose += _ => GoOn();
        }
        else
        {
            GoOn();
        }

        // Both ways meet here, so the game goes on even if the chapter dialog could not be shown.
        void GoOn()
        {
            Switch(current, shown);
            Show(withFade: true);
        }
    }

    private void Show(bool withFade)
    {
        ShowCurrent(withFade);
        ShowBanner();
    }

    /// <summary>
    /// Leaves and enters even when both are the same screen, which reopens it. The caller has
    /// already run BeforeHide.
    /// </summary>
    private void Switch(BaseScreenController current, BaseScreenController shown)
    {
        Leave(current);
        Enter(shown);
    }

    /// <summary>
    /// The state is set before listeners are told, so they read the new screen from the router.
    /// Saving comes last.
    /// </summary>
    private void EnterState(AppScreenType screenType)
    {
        _currentScreen.Value = screenType;
        CurrentGameState = screenType;
        Guard.Raise(OnStateChanged);
        SaveManager.Instance.OnSceneChange(screenType);
    }
}
