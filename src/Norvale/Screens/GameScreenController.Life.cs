/*
 * Takes the game screen from opening through play to leaving. Open picks the level and pauses the
 * game animation stream, BeforeShow fills the crossword and subscribes to its events, and Show
 * wakes the stream and lets the player leave. BeforeHide and Hide undo the subscriptions and clear
 * the board. Meanwhile OnFrame drives the processors and passes pointer presses on to animations
 * that can be hurried. The processors, LevelInfo and State are shared with the handling of traced
 * words.
 */
using System.Globalization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Services.Analytics;
using Norvale.Services.Animation;
using Norvale.Services.Audio;
using Norvale.Services.Saves;

namespace Norvale.Screens;

// From the covered screen through play and back to the menu.
public sealed partial class GameScreenController
{
    private const float ShowFadeTime = 1;

    /// <summary>
    /// Emptied in BeforeShow; the same list is told about frames, traced words and shuffles.
    /// </summary>
    private readonly List<BaseGameProcessor> _gameProcessors = [];

    /// <summary>The player can play, and leave.</summary>
    private bool _screenOpened;

    private static PlayerInventory Inventory => PlayerInventory.Instance;

    private static GameLevelData Progress => Inventory.LocalPlayerData.GameProgress.GameLevel;

    private static string Locale => Inventory.LocalPlayerData.Settings.OriginalLocaleName;

    public override void Open()
    {
        AnalyticsDataProvider.TotalUnlockedLevelIdIsUpdated = false;
        base.Open();
        // The stream stays paused until Show sets it active.
        AnimationController.Instance.SetStreamState(AnimationStreamType.Game, AnimationStreamState.Paused);
        (_screenOpened, State) = (false, GameState.Default);
        // Without a level chosen through the router, play continues at the current level of the
        // saved progress, as a Default level.
        LevelInfo = ScreensRouter.Instance.LevelInfo ?? new LevelInfo(Progress.GetCurrentGameLevelId(), LevelInfo.LevelType.Default);
        AlphabetController.Setup(this, LevelInfo.Characters);
        AlphabetController.GameAlphabetListener = this;
    }

    public override void BeforeShow()
    {
        // Paired with the removals in BeforeHide; showing twice without hiding would run both
        // handlers twice per event.
        CrosswordController.OnCellClick += OnCrosswordCellClicked;
        CrosswordController.OnCrosswordWordGuessed += CheckGameState;
        // Level ids count from zero: id 0 reads "Level 1".
        _levelNumber.Caption.Text = $"Level {LevelInfo.LevelId + 1}";
        // A shuffle turns the button off until its callback runs, so each showing starts with it
        // on again.
        _shuffleButton.IsInteractable = true;
        CrosswordController.SetLevelInfo(LevelInfo);
        CrosswordController.Setup(this, [], []);
        _gameProcessors.Clear();
        _gameProcessors.ForEach(static processor => processor.OnStartGameScreenShow());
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
            _gameBoardCanvasGroup.Alpha = 0;
            _gameBoardCanvasGroup.FadeTo(1, ShowFadeTime);
        }
        base.Show(isPanelSelected, false);
        AudioController.Instance.PlayBackgroundMusic(AppScreenType.Game);
        _gameProcessors.ForEach(static processor => processor.OnGameScreenShown());
        CrosswordController.OnShown();
        AnimationController.Instance.SetStreamState(AnimationStreamType.Game, AnimationStreamState.Active);
        // The same check that follows a guessed word, run once here without one.
        CheckGameState();
        _screenOpened = true;
        base.Show(isPanelSelected, withFade);
    }

    public override void BeforeHide()
    {
        base.BeforeHide();
        _gameProcessors.ForEach(static processor => processor.OnGameScreenClosed());
        CrosswordController.OnCellClick -= OnCrosswordCellClicked;
        CrosswordController.OnCrosswordWordGuessed -= CheckGameState;
    }

    public override void Hide()
    {
        base.Hide();
        CurrentWordController.RemoveAllCharacters();
        CrosswordController.OnHide();
    }

    public override void OnBack(bool force)
    {
        // An unforced back is ignored before Show has finished and once the level is complete;
        // force passes both tests.
        if (!force && (State == GameState.Complete || !_screenOpened))
        {
            return;
        }
        // Cleared first, so a second unforced press while the menu comes in does nothing.
        _screenOpened = false;
        ScreensRouter.Instance.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        // Not awaited: leaving goes on while the progress is being read.
        SaveManager.Instance.ReadProgress().Forget();
        AudioController.Instance.PlayAudioAction(AudioActionType.Back);
        AudioController.Instance.TransitBackgroundMusic(ScreenTransitionType.GameToMain);
        AnalyticsController.Instance.TryTrackLevelTime(LevelInfo.Type, track: false);
        AnalyticsController.Instance.TrackGameScreenOnBack();
        base.OnBack(force);
    }

    protected override void OnFrame(float seconds)
    {
        // Counting by index lets a processor change the list during its Update; a foreach would
        // throw then.
        for (int i = 0; i < _gameProcessors.Count; i++)
        {
            _gameProcessors[i].Update(seconds);
        }
        // Any press counts, wherever it lands; falling parachutes subscribe to this to speed up.
        if (Host.Current.Pointer.WentDown)
        {
            OnSpeedUpAnimation?.Invoke();
        }
    }
}
