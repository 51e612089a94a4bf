/*
 * Runs one visit to the game screen. Open picks the level and resets the flags, BeforeShow
 * subscribes to events and builds crossword, mechanics and processors, and Show starts the
 * animations, tutorial and placements. OnFrame then drives the processors until OnBack begins the
 * way to the menu; BeforeHide and Hide undo what the first steps set up. The steps share
 * LevelInfo, State and the two flags _screenOpened and _isLeaving, which decide whether the player
 * may leave and whether a found word can still complete the level.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Animation;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Saves;

namespace Norvale.Screens;

// From the covered screen through play and back to the menu.
public sealed partial class GameScreenController
{
    private const float ShowFadeTime = 1;

    /// <summary>
    /// Filled anew for each level by SetupProcessors, then told of the start, the showing, each
    /// frame, hint clicks, completion and the closing of the screen.
    /// </summary>
    private readonly List<BaseGameProcessor> _gameProcessors = [];

    private LevelTutorialsController? _levelTutorialsController;

    /// <summary>The player can play, and leave.</summary>
    private bool _screenOpened;

    /// <summary>The way back has begun.</summary>
    private bool _isLeaving;

    private static PlayerInventory Inventory => PlayerInventory.Instance;

    public GameLogic GameLogicModules => GameLogic.Instance;

    /// <summary>
    /// This name goes to analytics; LevelMemory compares a saved state with LocaleName instead.
    /// </summary>
    private static string Locale => Inventory.LocalPlayerData.Settings.OriginalLocaleName;

    public override void Open()
    {
        AnalyticsDataProvider.TotalUnlockedLevelIdIsUpdated = false;
        base.Open();
        AnimationController.Instance.SetStreamState(AnimationStreamType.Game, AnimationStreamState.Paused);
        (_screenOpened, _isLeaving, State) = (false, false, GameState.Default);
        LevelInfo = ScreensRouter.Instance.LevelInfo ?? new LevelInfo(GameLevelData.Current.GetCurrentGameLevelId(), LevelInfo.LevelType.Default);
        // Stops before the wheel is set up. The message counts from one: LevelId 0 is reported as
        // level 1.
        if (LevelInfo.Words.Count == 0)
        {
            throw new InvalidDataException($"Level {LevelInfo.LevelId + 1} has no words.");
        }
        AlphabetController.Setup(this, LevelInfo.Characters);
        AlphabetController.GameAlphabetListener = this;
        // Made once and kept for later levels. Show uses it without a null check, so Open must
        // have run before.
        _levelTutorialsController ??= new LevelTutorialsController(this);
    }

    public override void BeforeShow()
    {
        // BeforeHide takes these subscriptions off again. Keep both methods alike: a handler left
        // behind would answer one click or one word twice in the next game.
        CrosswordController.OnCellClick += OnCrosswordCellClicked;
        CrosswordController.OnCrosswordWordGuessed += CheckGameState;
        Array.ForEach(_view.HintViews, view => view.Use += OnHintClick);
        _view.UpdateHeaderViews(LevelInfo.LevelId);
        _view.ShuffleButton.IsInteractable = true;
        _view.BonusWordsView.Active = GameLogicModules.BonusWords.IsGameScreenButtonActive;
        _bannerView.Setup(out bool canShowBanner);
        LevelOpenedWithBanner = canShowBanner;
        CrosswordController.SetLevelInfo(LevelInfo);
        List<BaseCrosswordMechanics> mechanics = LevelMechanics.Make(CrosswordController, _view.BonusWordsView);
        // An empty state means there is no progress to take up, so the mechanics start over; with
        // a saved one they are left as they were made.
        if (GameLevelData.Current.CrosswordState.Length == 0)
        {
            LevelMechanics.StartOver(mechanics);
        }
        CrosswordController.Setup(this, mechanics, []);
        SetupProcessors();
        AnalyticsController analytics = AnalyticsController.Instance;
        analytics.SetCurrentLevelId(LevelInfo.LevelId);
        analytics.SetCurrentUniqueLevelId(LevelInfo.CorrectId);
        analytics.SetIsUserInRepeatPlayMode(LevelInfo.IsRepeatLevel);
        analytics.SetLanguage(Locale);
        base.BeforeShow();
        CrosswordController.LayoutWords(CrosswordController.Size);
    }

    public override void Show(bool isPanelSelected, bool withFade)
    {
        if (withFade)
        {
            _view.Alpha = 0;
            _view.FadeTo(1, ShowFadeTime);
        }
        SetAdExtraData();
        base.Show(isPanelSelected, false);
        AudioController.Instance.PlayBackgroundMusic(AppScreenType.Game);
        AudioController.Instance.PlayGameScreenAmbientMusic(0, uniqueId: false);
        // Worked out before the tutorial is set up and used twice below: for the placements, and
        // for the parachutes, which a tutorial level does without.
        bool isTutorial = CrosswordController.Mechanics.Any(static mechanic => mechanic.IsTutorialLevel)
            || _levelTutorialsController!.AnyLevelTutorialIsActive();
        _gameProcessors.ForEach(static processor => processor.OnGameScreenShown());
        SetupLevelTutorial();
        CrosswordController.OnShown();
        // Open paused this stream. It has to run again before CheckGameState, because FinishGame
        // waits for the stream to empty, for up to LongestFlight seconds.
        AnimationController.Instance.SetStreamState(AnimationStreamType.Game, AnimationStreamState.Active);
        // A level left just as its last word was found can come back with all words guessed, so
        // the check does not wait for another word.
        CheckGameState();
        ActivatePlacements(isTutorial);
        // Until this is set, OnBack without force is refused.
        _screenOpened = true;
        if (!isTutorial)
        {
            DropParachutes();
        }
        base.Show(isPanelSelected, withFade);
    }

    public override void BeforeHide()
    {
        base.BeforeHide();
        _gameProcessors.ForEach(static processor => processor.OnGameScreenClosed());
        Array.ForEach(_view.HintViews, view => view.Use -= OnHintClick);
        CrosswordController.OnCellClick -= OnCrosswordCellClicked;
        CrosswordController.OnCrosswordWordGuessed -= CheckGameState;
    }

    public override void Hide()
    {
        base.Hide();
        // Letters still on the strip go back to their pool, so the next game begins with an empty
        // word.
        CurrentWordController.RemoveAllCharacters();
        AnimationController.Instance.Release(AnimationStreamType.Game);
        CrosswordController.OnHide();
    }

    /// <summary>
    /// Leaves for the menu unless something holds the player here; force skips all these refusals.
    /// Both flags turn before anything is taken down: CheckGameState then ignores a last word that
    /// is completed on the way out, and a second unforced press finds _screenOpened false.
    /// </summary>
    public override void OnBack(bool force)
    {
        // A locked screen spends the press on the lock: OnCancel is called and the player stays.
        if (!force && GameScreenLocker.IsScreenLocked)
        {
            GameScreenLocker.OnCancel();
            return;
        }
        // The settings list counts levels from one: unlocked id 4 is looked up as 5.
        int level = GameLevelData.Current.ChaptersUnlockedLevelId + 1;
        bool isRefused = GameSettings.Instance.ScreensSettings.SettingsDialog.DisabledMainMenuButtonLevels.Contains(level);
        if (!force && (isRefused || State == GameState.Complete || !_screenOpened))
        {
            return;
        }
        (_screenOpened, _isLeaving) = (false, true);
        AlphabetController.UnselectWord(); // what is traced right now is not judged any more
        AlphabetController.CharacterController.IsInteractable = false;
        _levelTutorialsController?.ReleaseLevelTutorial();
        GameScreenLocker.OnCancel();
        ScreensRouter.Instance.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        SaveManager.Instance.ReadProgress().Forget();
        AudioController.Instance.PlayAudioAction(AudioActionType.Back);
        AudioController.Instance.TransitBackgroundMusic(ScreenTransitionType.GameToMain);
        Placements.Instance.MarkAsReady(PlacementType.BackToMainScreenFromGameScreen);
        AnalyticsController.Instance.TryTrackLevelTime(LevelInfo.Type, track: false);
        AnalyticsController.Instance.TrackGameScreenOnBack();
        base.OnBack(force);
    }

    protected override void OnFrame(float seconds)
    {
        // An index loop bears a processor that changes the list during its Update, where ForEach
        // would throw, and needs no closure over seconds in each frame.
        for (int i = 0; i < _gameProcessors.Count; i++)
        {
            _gameProcessors[i].Update(seconds);
        }
        ShowSuitcaseNews(seconds);
        _bannerView.FollowWindow();
        if (Host.Current.Pointer.WentDown)
        {
            OnSpeedUpAnimation?.Invoke();
        }
    }

    /// <summary>After everything that is shown before a game.</summary>
    private void SetupLevelTutorial()
    {
        AnimationController animations = AnimationController.Instance;
        if (!animations.HaveAnimationsInStream(AnimationStreamType.BeforeGame))
        {
            _levelTutorialsController!.SetupLevelTutorial();
            return;
        }
        // Show does not wait for this: it goes on to CheckGameState and the placements while the
        // tutorial waits, with the router locked, for the stream to empty.
        ScreensRouter.Instance.LockWhile(SetupAfterAnimations()).Forget();

        async Task SetupAfterAnimations()
        {
            await Wait.Until(() => !animations.HaveAnimationsInStream(AnimationStreamType.BeforeGame));
            _levelTutorialsController!.SetupLevelTutorial();
        }
    }

    private static void ActivatePlacements(bool isTutorial)
    {
        if (isTutorial)
        {
            PlacementsHelper.MarkAsActivatedInterstitialPlacements();
        }
        else
        {
            PlacementsHelper.ActivateOnToGameScreenTransition();
        }
    }

    private void SetupProcessors()
    {
        // The list outlives a level; without this the second game would update two sets of
        // processors.
        _gameProcessors.Clear();
        if (GameSettings.Instance.AttentionLastWordSettings.Enabled)
        {
            _gameProcessors.Add(new AttentionLastWordGameProcessor(this));
        }
        if (GameSettings.Instance.HintsSettings.DeadlockHelp.Enabled && !LevelTutorialsController.BringsHandByItself(LevelInfo))
        {
            _gameProcessors.Add(new DeadlockHelpGameProcessor(this));
        }
        if (GameSettings.Instance.ComboSettings.Enabled)
        {
            _gameProcessors.Add(new ComboGameProcessor(this));
        }
        // Comes after the last Add, so the list is complete before the first processor starts.
        _gameProcessors.ForEach(static processor => processor.OnStartGameScreenShow());
    }
}
