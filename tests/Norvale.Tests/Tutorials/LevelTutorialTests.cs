/*
 * Tests the lessons that belong to levels: the guided first level, the hand that helps a stuck
 * player, and a lesson that comes after a delay. During the first lesson the letter wheel is taken
 * off the board and put back at the end, so the tests look for it on the board before and after.
 * Words are entered as strokes over the wheel, and the waits between them give the lesson time to
 * move on. Lesson, HasHand and Message read the current state anew at each use.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class LevelTutorialTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static bool HasHand => Player.Screen.AlphabetController.TutorialCursor.Active;

    /// <summary>
    /// Null when no such lesson is open, which the tests use as the sign that it has ended.
    /// </summary>
    private static HardLevelTutorialDialogController? Lesson => StartedGame.Dialogs.GetActiveDialog<HardLevelTutorialDialogController>();

    [Fact]
    public void TheFirstLevelLeadsFromWordToWord()
    {
        using StartedGame game = new();
        Player player = new(game.Host);
        Node board = Player.Screen.FindAll<GameBoard>()[0];
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
        Assert.Equal((true, $"Press, hold, and draw from letter to letter: {Player.Words[0].ToUpperInvariant()}."), (HasHand, Message));
        // The lesson holds the wheel meanwhile. Exactly one must be back on the board at the end,
        // neither lost nor doubled.
        Assert.Empty(board.FindAll<GameAlphabetController>());

        // Traced correctly but out of turn, so the word must not count and the hand stays.
        player.Enter(Player.Words[1]); // one after the other
        Assert.Equal((true, 0), (HasHand, Crossword.GetGuessedWordsCount()));
        player.Enter(Player.Words[0]);
        game.Host.StepFor(3);
        Assert.StartsWith("And the last one", Message);
        player.Enter(Player.Words[1]);
        game.Host.StepFor(0.5f);
        Assert.Null(Lesson);
        Assert.Single(board.FindAll<GameAlphabetController>());
        Assert.Equal(["hard_tutor_word_1_show", "hard_tutor_word_1_complete", "hard_tutor_word_2_show", "hard_tutor_word_2_complete"], Reports.Sent("tutorial_info", "step"));
    }

    /// <summary>There lies the dark layer that keeps everything else from being pressed.</summary>
    [Fact]
    public void ABeginnerMayBeginBesideTheWheel()
    {
        using StartedGame game = new();
        game.Host.StepFor(1);
        // The stroke starts 1.8 units left of the wheel's centre, is drawn through the letters and
        // is let go only after one more frame. The dark layer must not swallow it.
        game.Host.Press(Player.Screen.AlphabetController.WorldPosition - new Vector2(1.8f, 0));
        Array.ForEach(Player.FindLetters(Player.Words[0]), game.Host.Drag);
        game.Host.Step();
        game.Host.Release();
        game.Host.StepFor(1);
        Assert.Equal(1, Crossword.GetGuessedWordsCount());
    }

    [Fact]
    public void ABeginnerMayChangeTheWindow()
    {
        using StartedGame game = new();
        Player player = new(game.Host);
        game.Host.StepFor(1);
        game.Host.Resize(new Vector2(1920, 1080));
        game.Host.StepFor(0.5f);
        Assert.Empty(ScreenFaults.Find(game.Host));
        Assert.True(Player.Screen.AlphabetController.WorldBounds.Min.X > 0); // the right half
        player.Enter(Player.Words[0]);
        game.Host.StepFor(3);
        game.Host.Resize(new Vector2(720, 1280));
        game.Host.StepFor(0.5f);
        Assert.Empty(ScreenFaults.Find(game.Host));
        player.Enter(Player.Words[1]);
        game.Host.StepFor(0.5f);
        Assert.Null(Lesson);
        // After two changes of the window the wheel must stand in the middle again at full size,
        // with nothing left over from the lesson's own layout.
        Assert.Equal((0, Vector2.One), (Player.Screen.AlphabetController.WorldPosition.X, Player.Screen.AlphabetController.WorldScale));
    }

    [Fact]
    public void TheHandLeavesWithTheLastWordOfAQuickBeginner()
    {
        using StartedGame game = new();
        Player player = new(game.Host);
        game.Host.StepFor(1);
        player.Enter(Player.Words[0]);
        game.Host.StepFor(1);
        // The stroke begins before the guide is back and is held while it returns. Releasing it
        // completes the level, and the hand that has just come must go too.
        player.Trace(Player.Words[1]); // the guide comes back meanwhile
        game.Host.StepFor(2);
        game.Host.Release();
        game.Host.StepFor(0.5f);
        Assert.Equal((true, false), (Crossword.IsAllWordsGuessed(), HasHand));
    }

    /// <summary>Nobody traces it then.</summary>
    [Fact]
    public void TheLessonAlsoEndsWhenCrossingLettersCompleteTheLastWord()
    {
        using StartedGame game = new();
        game.Host.StepFor(1);
        // Free hints open cells until the crossword is full, so no word is ever entered by a
        // stroke.
        while (!Crossword.IsAllWordsGuessed())
        {
            Player.Screen.UseHint(PlayerItem.Lamp, free: true);
            game.Host.Step();
        }
        game.Host.StepUntil(static () => StartedGame.Dialogs.HasActiveDialog() && Lesson is null);
        Assert.Single(Player.Screen.FindAll<GameAlphabetController>());
    }

    [Fact]
    public void WhoIsStuckIsShownAWord()
    {
        using StartedGame game = StartedGame.AtLevel(4); // after 5 mistakes or a minute
        Player player = new(game.Host);
        for (int i = 0; i < 5; i++)
        {
            // The check stands before each mistake, so it proves that none to four of them bring
            // no hand. The fifth does, right after the loop. Two letters of a word serve as the
            // mistake.
            Assert.False(HasHand);
            player.Enter(Player.Words[0][..2]);
        }
        Assert.True(HasHand);
        player.Enter(Player.Words[0]);
        // Finding a word takes the hand away and starts the minute afresh: no hand after 58
        // seconds, one after 62.
        game.Host.StepFor(58);
        Assert.False(HasHand);
        game.Host.StepFor(4);
        Assert.True(HasHand);
        // Reported once, although the hand has come twice by now.
        Assert.Equal(["lite_tutor_pointer_show"], Reports.Sent("tutorial_info", "step"));
        Assert.Empty(Reports.Sent("deadlock_show", "target")); // one hand is enough
        while (!Crossword.IsAllWordsGuessed())
        {
            Player.Screen.UseHint(PlayerItem.Lamp, free: true);
            game.Host.Step();
        }
        game.Host.StepFor(1);
        Assert.False(HasHand); // it has nothing left to show
    }

    /// <summary>By the wall clock, also while the game is closed.</summary>
    [Fact]
    public void ADelayedLessonWaitsOnlyForWhatIsLeft()
    {
        using StartedGame game = AtDelayedLevel(null);
        game.Host.StepFor(20);
        using StartedGame again = AtDelayedLevel(game.Host.Restart(TimeSpan.FromSeconds(20), isKilled: true));
        // Of the 60 seconds, 20 were played, 20 passed while the game was closed and 10 went by in
        // AtDelayedLevel, so these 5 make about 55 and nothing may show yet. The next 15 go past
        // the end, but an open dialog holds the lesson back until it is closed.
        again.Host.StepFor(5);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        StartedGame.Dialogs.ShowSettingsDialog();
        again.Host.StepFor(15);
        Assert.Null(StartedGame.Dialogs.GetActiveDialog<TutorialDialogController>());
        StartedGame.Dialogs.CloseLastActiveDialog();
        again.Host.StepFor(1);
        Assert.NotNull(StartedGame.Dialogs.GetActiveDialog<TutorialDialogController>());

        static StartedGame AtDelayedLevel(HeadlessHost? host)
        {
            // Only a new game is put at level 40; a restarted host brings its own saved state,
            // which must not be overwritten.
            StartedGame game = new(host, host is null ? static () => StartedGame.BeAt(40) : null);
            game.Host.StepFor(10); // no other settings will come
            GameSettings.Instance.TutorialSystemSettings.LocaleSettings[LanguageMap.AnyLanguage].LevelsInfo[40] = new TutorialLevelInfo
            {
                Components =
                {
                    ["NormalTutorial"] = new NormalTutorialSettingsComponent { TutorialMessage = "Late" },
                    ["ActivateTutorialAfterDelay"] = new ActivateTutorialAfterDelaySettingsComponent { DelayTime = TimeSpan.FromSeconds(60) },
                },
            };
            // The level is opened after its tutorial settings are in place, since they are what
            // gives it the delayed lesson.
            StartedGame.Open();
            return game;
        }
    }

    /// <summary>
    /// May be read only while a lesson is open; otherwise it throws.
    /// </summary>
    private static string Message => Lesson!.FindAll<Norvale.Looks.SpeechBubble>()[0].Text.Text;
}
