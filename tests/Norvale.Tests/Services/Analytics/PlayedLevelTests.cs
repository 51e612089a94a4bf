/*
 * Plays levels in a started game without a display and checks what analytics hears about them: the
 * order of events, the place named in them, the seconds counted and the tally of hints, shuffles,
 * coins and wrong words. Input and time both go through the host, so nothing happens until it is
 * stepped. Results are read back through a recorder joined to the running game, through the lines
 * told to the outside services, or from the play time in local storage.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Analytics;

namespace Norvale.Tests;

public sealed class PlayedLevelTests
{
    /// <summary>Some services count levels by this order.</summary>
    [Fact]
    public void ALevelTellsItsStoryInOrder()
    {
        // Records with other names are filtered out below, so this fixes the order and the number
        // of these names, not that nothing else is reported between them.
        string[] story =
        [
            "level_info", "en", "level_started", "level_start", "nv_user_level",
            "level_info", "en", "level_completed", "level_complete", "level_complete_20", "miles_income",
        ];
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        // The recorder joins after the game has started, so reports from the start-up are not in
        // its list.
        RecordingAnalyticsProvider provider = RecordingAnalyticsProvider.Join();
        game.PlayLevel();
        game.Host.Step();
        Assert.Equal(story, provider.Records
            .Where(record => story.Contains(record.Name) && !record.ToString().Contains("use_hint:", StringComparison.Ordinal))
            .Select(static record => record.Name));
    }

    /// <summary>The fifth level is the last one in the first landscape, and the player's progress has gone on when it is reported.</summary>
    [Fact]
    public void ALevelEndsInThePlaceWhereItBegan()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(5));
        game.PlayLevel();
        game.Host.Step();
        // Sent gives one entry for each matching event, so this also shows that the level was
        // reported complete once.
        Assert.Equal(["1"], Reports.Sent("level_complete", "chapter_stage_id"));
    }

    [Fact]
    public void OnlyTimeSpentAtTheLevelCounts()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        game.Host.SetFocused(false); // at the main screen there is nothing to pause
        game.Host.SetFocused(true);
        StartedGame.Router.ShowGameScreen(null, animated: false, forceReinit: false);
        // The stored time is in whole seconds: 10.5 reads as 10. The half second is not lost, as 5
        // more seconds of focus make 15.5, read as 15.
        game.Host.StepFor(10.5f);
        Assert.Equal(10, PlayTime());

        game.Host.SetFocused(false);
        game.Host.StepFor(20);
        Assert.Equal(10, PlayTime());
        game.Host.SetFocused(true);
        game.Host.StepFor(5);
        Assert.Equal(15, PlayTime());

        game.Host.Press(Vector2.Zero);
        game.Host.Release();
        // Of these 200 seconds 90 count, on top of the 15.5 before them, so about 105 is expected.
        // The range leaves room for the rounding and for the frames around the touch.
        game.Host.StepFor(200); // the player fell asleep, which shows after 90 seconds
        Assert.InRange(PlayTime(), 104, 106);
    }

    /// <summary>
    /// The first level is left half way and entered again, so its tallies have to outlive the trip
    /// to the main screen. The second level then has to report zeros.
    /// </summary>
    [Fact]
    public void ALevelTellsWhatWasDoneInItAndTheNextOneBeginsFromZero()
    {
        using StartedGame game = StartedGame.AtLevel(20, static () =>
        {
            Levels.MakeSouth(20);
            // With no lamp in stock the hint has to be paid for, which shows up in coins_spent.
            DataServices.Local.SetInt("_HintCount_Lamp", 0);
        });
        Player player = new(game.Host);
        RecordingAnalyticsProvider reports = RecordingAnalyticsProvider.Join();
        // The first word backwards serves as the wrong word; this needs a word that does not read
        // the same both ways.
        player.Enter(string.Concat(Player.Words[0].Reverse()));
        for (int i = 0; i < 2; i++)
        {
            game.Host.Tap(Player.Screen.Find<GameScreenView>()!.ShuffleButton);
            game.Host.StepFor(2);
        }
        game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Lamp));
        game.Host.StepFor(30);
        game.Host.Keyboard.Post(Key.Back);
        // These 100 seconds pass outside the level. If they counted, complete_time would break its
        // upper limit of 60.
        game.Host.StepFor(100);
        game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].Find<PlayGameButton>()!);
        // Play goes on once the game screen is current and no dialog lies over it.
        game.Host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Game && !StartedGame.Dialogs.HasActiveDialog());
        player.PlayLevel();
        player.PlayLevel();
        Assert.Equal(["60", "0"], Reports.Sent("level_complete", "coins_spent"));
        Assert.Equal(["2", "0"], Reports.Sent("level_complete", "shuffles_used"));
        Assert.Equal(["1", "0"], Reports.Sent("level_complete", "hint_use_lamp"));
        Assert.Equal(["1", "0"], reports.Records.Where(static record => record.Name == "level_completed").Select(static record => ((Dictionary<string, object?>)record.Value!)["wrong_words_found"]));
        int[] seconds = [.. Reports.Sent("level_complete", "complete_time").Select(int.Parse)];
        // The lower limit is the time stepped inside the level: 2 + 2 after the shuffles and 30
        // after the hint.
        Assert.InRange(seconds[0], 34, 60);
        Assert.InRange(seconds[1], 1, 30);
    }

    private static int PlayTime() => DataServices.Local.GetInt(LocalPrefsKeys.LevelInfoAnalyticPlayTime(LevelInfo.LevelType.Default));
}
