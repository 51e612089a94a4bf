/*
 * Plays the week's events inside a level: on Monday a balloon sits on a cell and is caught by
 * opening it, on Thursday a suitcase collects new words. Tests start the game at a set time, open
 * a small made board, enter words and compare the points of the level or the total of the event.
 * The helpers read the live board at each use, so their answers change with every word and after a
 * restart. KnowBalloons has to run before the level is opened.
 */
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Analytics;
using static Norvale.Tests.EventGame;

namespace Norvale.Tests;

public sealed class EventMechanicsTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    /// <summary>Where the balloon is.</summary>
    private static CrosswordCharacterController? Cell =>
        Crossword.CharacterCellsList.Find(static cell => cell.CrosswordMechanics.HasFlag(CrosswordMechanics.SimpleEventCatchElement));

    /// <summary>
    /// Guessed words drop out, so the first entry is a fresh miss after each word entered. It needs
    /// a balloon on the board to mean anything.
    /// </summary>
    private static string[] Misses => [.. Crossword.LevelInfo.Words
        .Where(static word => !word.IsGuessed && !Crossword.GetWordCharacterControllers(word).Contains(Cell!))
        .Select(static word => word.Word)];

    /// <summary>
    /// Throws once the balloon is gone, so tests that need the word later keep it in a variable
    /// first.
    /// </summary>
    private static string Hit => Crossword.LevelInfo.Words.First(static word => Crossword.GetWordCharacterControllers(word).Contains(Cell!)).Word;

    /// <summary>
    /// The tally of the running level, 0 if there is none for default levels. It moves into
    /// AccumulatedProgress when the level is completed.
    /// </summary>
    private static int PointsOfLevel =>
        Info.CurrentEventData!.ProgressData.AccumulatedProgressOnLevelsMap.GetValueOrDefault(LevelInfo.LevelType.Default)?["en"] ?? 0;

    [Fact]
    public void ABalloonFliesAwayAfterTooManyOtherWords()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        KnowBalloons();
        Open(game, isNew: true);
        Enter(game, Misses[0]);
        CrosswordCharacterController cell = Cell!;

        using StartedGame again = new(game.Host.Restart(TimeSpan.FromMinutes(1), isKilled: true));
        Open(again, isNew: false);
        Assert.Equal(cell.Position, Cell!.Position); // still there, with two attempts left
        Enter(again, Misses[0]);
        Assert.NotNull(Cell);
        // Both are read before the third miss takes the balloon away, because Hit could not be
        // found afterwards.
        string last = Misses[0], hit = Hit;
        Enter(again, last);
        Assert.Null(Cell);
        Enter(again, hit);
        Assert.Equal(0, PointsOfLevel);
    }

    [Fact]
    public void ABalloonIsCaughtOnceEvenWhenTheNextWordFollowsAtOnce()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        KnowBalloons();
        Open(game, isNew: true);
        Enter(game, Misses[0]);
        Enter(game, Misses[0]);
        // Two misses are used up, so this word would be the third and drive the balloon off.
        string last = Misses[0];
        Player player = new(game.Host);
        player.Enter(Hit);
        player.Enter(last); // while the letters fly; it would be the last miss
        game.Host.StepFor(2);
        Assert.Equal((1, null), (PointsOfLevel, Cell));
    }

    [Fact]
    public void ABalloonIsCaughtWithItsWordThoughTheGameEndsInTheSameMoment()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        KnowBalloons();
        Open(game, isNew: true);
        // No frame is stepped between the word and the kill: the catch must be stored with the
        // word itself, not when the balloon's animation ends.
        new Player(game.Host).Enter(Hit);
        using StartedGame again = new(game.Host.Restart(TimeSpan.FromMinutes(1), isKilled: true));
        Open(again, isNew: false);
        Assert.Equal((1, null), (PointsOfLevel, Cell));
    }

    [Fact]
    public void ABalloonUnderTheLastWordStillCountsForItsLevel()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        // With a single word on the board the balloon must lie under the word that ends the level.
        // Its point has already moved on: 0 for the level, 1 for the event.
        Open(game, Levels.Make(1, 4, "cart 0 0 h"));
        Enter(game, "cart");
        Assert.Equal((0, 1), (PointsOfLevel, Info.CurrentEventData!.ProgressData.AccumulatedProgress));
    }

    [Fact]
    public void ALampCatchesTooAndTheLevelTellsItsEvent()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        RecordingAnalyticsProvider provider = RecordingAnalyticsProvider.Join();
        // The level is solved with lamps alone, so the point can only come from a cell that a lamp
        // opened.
        game.PlayLevel();
        Assert.Equal(1, Info.CurrentEventData!.ProgressData.AccumulatedProgress);
        foreach (string name in (string[])["level_started", "level_completed"])
        {
            // The space keeps longer names with the same beginning out, and Single demands exactly
            // one report of each kind.
            string report = Assert.Single(provider.Records.Select(static record => record.ToString()), report => report.StartsWith(name + " ", StringComparison.Ordinal));
            Assert.Contains("active_event: catch_elements, event_objects: 1", report);
        }
    }

    [Fact]
    public void AnEventThatEndsDuringALevelTakesItsBalloonAlong()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        KnowBalloons();
        Open(game, isNew: true);
        string hit = Hit;
        game.Host.SetPaused(true);
        // The calendar jumps past the event while the game is paused, so its end is noticed on the
        // return.
        game.Host.Calendar.SetUtcNow(Monday.AddDays(2));
        game.Host.SetPaused(false);
        game.Host.StepFor(2);
        Assert.Equal((false, null), (Info.IsEventActive, Cell));
        Enter(game, hit);
        Assert.Equal(0, PointsOfLevel);
    }

    [Fact]
    public void EveryNewWordGoesIntoTheSuitcase()
    {
        using StartedGame game = Start(Thursday.AddHours(9));
        Open(game, isNew: true);
        Enter(game, "cow", "cow", "oar"); // the second time it is not new; the last one is a bonus word
        Assert.Equal(2, PointsOfLevel);
        Player.Screen.UseHint(PlayerItem.Lamp, free: true);
        // The lamp opens a cell but spells no word, so the suitcase stays at 2.
        game.Host.StepFor(1);
        Assert.Equal(2, PointsOfLevel);
        CompleteLevel();
        Assert.Equal(2, Info.CurrentEventData!.ProgressData.AccumulatedProgress);
    }

    /// <summary>In the first level with a balloon, misses cost nothing.</summary>
    private static void KnowBalloons() => Norvale.Services.DataServices.Local.SetInt(
        LocalPrefsKeys.MechanicsTutorialLevelId(LevelInfo.LevelType.Default, CrosswordMechanics.SimpleEventCatchElement), MechanicsHelper.Passed);

    /// <summary>
    /// A new board has "carts" across the top and four words hanging from its c, r, t and s.
    /// Wherever the balloon sits, at least three words miss it: on the r, for example, "cow", "two"
    /// and "saw" do. If it is not new, the level is opened again by its id, with what was saved.
    /// </summary>
    private static void Open(StartedGame game, bool isNew) => Open(game, isNew
        ? Levels.Make(5, 5, "carts 0 0 h", "cow 0 0", "rat 0 2", "two 0 3", "saw 0 4")
        : new LevelInfo(Levels.Id, LevelInfo.LevelType.Default));

    private static void Open(StartedGame game, LevelInfo level)
    {
        StartedGame.Open(level);
        game.Host.StepFor(3);
    }

    private static void Enter(StartedGame game, params string[] words)
    {
        Player player = new(game.Host);
        foreach (string word in words)
        {
            player.Enter(word);
            // Lets the letters land, so that the next word meets a settled board.
            game.Host.StepFor(2);
        }
    }
}
