/*
 * Checks that the router gets the player from screen to screen, also when a saved state, a level
 * or the settings are broken. A loading dialog covers each animated switch, so tests wait until no
 * dialog is active before they judge the result. Several end by finding a word, which proves that
 * the game can still be played and not only that it shows a screen.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services;

namespace Norvale.Tests;

public sealed class ScreensRouterTests
{
    [Fact]
    public void CloudsHideTheSwitchFromOneScreenToAnother()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(level: 30));
        ScreensRouter router = StartedGame.Router;
        List<AppScreenType> states = [];
        router.OnStateChanged += () => states.Add(router.CurrentGameState);
        BaseScreenController screen = router.Screens[AppScreenType.Main];
        router.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        Assert.True(StartedGame.Dialogs.IsActiveDialog<LoadingDialogController>());
        game.Host.StepFor(0.2f);
        Assert.True(screen.Active);
        // The state changes only later, behind the clouds, and just once in the whole switch.
        Assert.Empty(states);
        game.Host.StepUntil(() => states.Count > 0);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal([AppScreenType.Main], states);
        Assert.True(screen.Active);
        Assert.False(router.IsCovered);
    }

    /// <summary>
    /// The cases go from text that is not whole JSON to valid JSON with null in place of the list,
    /// of a word, of a found word or of a word's fields. LevelId 19 is that of level 20, so the
    /// state does belong to the level being opened.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"LevelId":19,"Locale":"en","Words":null}""")]
    [InlineData("""{"LevelId":19,"Locale":"en","Words":[null]}""")]
    [InlineData("""{"LevelId":19,"Locale":"en","Words":[],"AlreadyFoundWords":[null]}""")]
    [InlineData("""{"LevelId":19,"Locale":"en","Words":[{"Word":null,"HintPositions":null}]}""")]
    public void ALevelWhoseSavedStateIsDamagedStartsOver(string state)
    {
        using StartedGame game = StartedGame.AtLevel(20);
        GameLevelData.Current.CrosswordState = state;
        DataServices.Local.SetString(WordDictionaryData.GameDictionaryPropertyName("en"), "[null]");
        // forceReinit makes the screen load the level again, and with it the damaged state and
        // dictionary.
        StartedGame.Router.ShowGameScreen(null, animated: true, forceReinit: true);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        new Player(game.Host).Enter(Player.Words[0]);
        Assert.True(Player.Screen.LevelInfo.Words[0].IsGuessed);
    }

    [Fact]
    public void ALevelThatCannotOpenLeadsToTheMenu()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        // The failure is expected here, so its handler does nothing.
        game.Host.Failed = static _ => { };
        LevelInfo empty = new(5, LevelInfo.LevelType.None);
        empty.Words.Clear();
        StartedGame.Router.ShowGameScreen(empty, animated: true, forceReinit: true);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(AppScreenType.Main, StartedGame.Router.CurrentScreen.Value);
        Assert.True(StartedGame.Dialogs.IsActiveSilentDialog<NotificationDialogController>());
        List<BaseBackgroundAudioController> music = AudioController.Instance.FindAll<BaseBackgroundAudioController>();
        Assert.Equal((true, false), (music[0].IsActive, music[1].IsActive)); // that of the menu alone
        new SensiblePlayer(game.Host).FindAWord();
    }

    [Fact]
    public void SettingsWithWhichNoLevelOpensAreLeftAsideAtOnce()
    {
        using StartedGame game = new(prepare: static () =>
        {
            StartedGame.BeAt(24);
            DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = new() { ["nv_gameplay_settings"] = """{"AmountOfMilesPerWord":7}""" } });
        });
        game.Host.Failed = static _ => { };
        // A null colour in each palette keeps levels from opening. The game must then drop the
        // saved remote values: the miles per word are 1 again instead of the stored 7, and new
        // values are asked for.
        GameSettings.Instance.PaletteSettings.PaletteItems.Values.ToList().ForEach(static palette => palette.ColorOfOpenLetterCells = [null!]);
        new SensiblePlayer(game.Host).FindAWord();
        Assert.Equal((true, 1), (RemoteConfigManager.Instance.Net.IsNeeded, GameSettings.Instance.GameplaySettings.AmountOfMilesPerWord));
    }

    [Fact]
    public void ALockThatIsForgottenEnds()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        // This task never completes, so only a time limit within the router can end the lock; 21
        // seconds are enough to pass it.
        StartedGame.Router.LockWhile(new TaskCompletionSource().Task).Forget();
        Assert.True(StartedGame.Dialogs.HasActiveDialog());
        game.Host.StepFor(21);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
    }
}
