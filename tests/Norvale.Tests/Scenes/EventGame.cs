using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;

namespace Norvale.Tests;

/// <summary>Players of timed events. They begin on a Monday, a Thursday and a Saturday.</summary>
internal static class EventGame
{
    public static readonly DateTime Monday = new(2026, 5, 4), Thursday = Monday.AddDays(3), Saturday = Monday.AddDays(5);

    public static SimpleEventsLogicModule Events => GameLogic.Instance.SimpleEvents;

    public static SimpleEventsLogicModulePublicInfo Info => Events.Info;

    /// <summary>The event has presented itself, and the player has closed it.</summary>
    public static StartedGame Start(DateTime now, int level = 30, Action? prepare = null, TimeZoneInfo? zone = null)
    {
        StartedGame game = StartNew(now, level, prepare, zone);
        game.Host.StepFor(1);
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        return game;
    }

    /// <param name="now">In UTC.</param>
    public static StartedGame StartNew(DateTime now, int level = 30, Action? prepare = null, TimeZoneInfo? zone = null)
    {
        HeadlessHost host = new();
        host.Calendar.Zone = zone ?? TimeZoneInfo.Utc;
        host.Calendar.SetUtcNow(now);
        return new StartedGame(host, () =>
        {
            StartedGame.BeAt(level);
            prepare?.Invoke();
        });
    }

    public static void CompleteLevel() => GameLevelData.Current.LevelCompleted(isMainLevel: true, isChaptersLevel: true);

    /// <summary>In the level that is being played.</summary>
    public static void MakeSteps(int steps) =>
        Events.GetCrosswordsMechanicsProgressMediator.CallOnProgressStepsMadeEvent(LevelInfo.LevelType.Default, steps);

    public static void Earn(int steps)
    {
        MakeSteps(steps);
        CompleteLevel();
    }

    /// <summary>The machine sleeps with the game open.</summary>
    public static void Sleep(StartedGame game, DateTime until)
    {
        game.Host.SetPaused(true);
        game.Host.Calendar.SetUtcNow(until);
        game.Host.SetPaused(false);
        game.Host.Step();
    }
}
