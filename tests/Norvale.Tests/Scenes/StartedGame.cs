using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Scenes;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Tutorials;

namespace Norvale.Tests;

/// <summary>The whole game, played without a window from the moment at which the first screen is there.</summary>
internal sealed class StartedGame : IDisposable
{
    /// <param name="prepare">Runs before the game begins: a player with a history.</param>
    public StartedGame(HeadlessHost? host = null, Action? prepare = null)
    {
        Host = host ?? new HeadlessHost();
        Host.FramesPerPicture = 12;
        Begin(() =>
        {
            prepare?.Invoke();
            Game.Start(Host);
            Host.StepUntil(static () => !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady);
            Host.StepFor(1.5f); // the loading screen fades, and the lock goes with it
        });
    }

    public HeadlessHost Host { get; }

    public static DialogsManager Dialogs => DialogsManager.Instance;

    public static ScreensRouter Router => ScreensRouter.Instance;

    /// <summary>For a player who has come further, knows the game and has used up the parachutes. Beginners start right in a level.</summary>
    public static void BeAt(int level, string language = "en")
    {
        DataServices.Local.SetInt("_HintCount_Parachute", 0);
        DataServices.Local.SetBool(LocalPrefsKeys.ParachuteZeroValueShowed, true);
        Array.ForEach(Enum.GetValues<TutorialType>(), static type => TutorialSetting.SetActivity(type, false));
        DataServices.Local.SetInt(GameLevelData.UnlockedLevelIdPropertyName(language), level - 1);
        DataServices.Local.SetInt(GameLevelData.ChapterUnlockedLevelIdPropertyName(language), level - 1);
    }

    /// <summary>The player is in the middle of a level and knows the game.</summary>
    /// <param name="prepare">What else happened before.</param>
    public static StartedGame AtLevel(int level, Action? prepare = null, HeadlessHost? host = null, string language = "en")
    {
        StartedGame game = new(host, () =>
        {
            BeAt(level, language);
            prepare?.Invoke();
        });
        game.Begin(() =>
        {
            Open();
            game.Host.StepFor(0.5f);
        });
        return game;
    }

    /// <summary>Opens a level at once, without the clouds between the screens.</summary>
    /// <param name="level">Null for the player's next one.</param>
    public static void Open(LevelInfo? level = null)
    {
        Router.ShowGameScreen(level, animated: false, forceReinit: false);
        Router.OnLoadingDialogClosed();
    }

    /// <summary>From the main screen into the next level, and through it with a free lamp for every letter.</summary>
    public void PlayLevel()
    {
        Router.ShowGameScreen(null, animated: true, forceReinit: false);
        Host.StepUntil(static () => Router.CurrentScreen == AppScreenType.Game && Dialogs.ActiveDialogs.Count == 0);
        var screen = (GameScreenController)Router.Screens[AppScreenType.Game];
        Host.StepUntil(() =>
        {
            screen.UseHint(PlayerItem.Lamp, free: true);
            return screen.CrosswordController.IsAllWordsGuessed();
        });
        int level = GameLevelData.Current.ChaptersUnlockedLevelId;
        Host.StepUntil(() => GameLevelData.Current.ChaptersUnlockedLevelId > level);
    }

    public void Dispose() => Host.Dispose();

    /// <summary>A test that gets no game cannot end it, and every later test of its thread would fail too.</summary>
    private void Begin(Action steps)
    {
        try
        {
            steps();
        }
        catch
        {
            Host.Failed = static _ => { }; // the first failure tells why
            Dispose();
            throw;
        }
    }
}
