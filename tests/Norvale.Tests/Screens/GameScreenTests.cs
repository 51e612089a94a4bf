/*
 * Plays the game screen through a headless host, with traces, taps and the back key, and checks
 * words, cells, hints, coins, dialogs and layout. Player turns a word into touches on the wheel:
 * Trace leaves the finger down, Enter also lets go. Time passes only when the host is stepped, so
 * the frames between an input and its check are part of what is tested. Where particular words
 * matter, level 40 is made by Levels.MakeSouth. The static properties look up the running game and
 * mean the new one after a restart.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Tutorials;
using SkiaSharp;
using CharacterState = Norvale.Screens.CrosswordCharacterController.CharacterState;

namespace Norvale.Tests;

public sealed class GameScreenTests
{
    private static GameScreenController Screen => Player.Screen;

    private static CrosswordController Crossword => Screen.CrosswordController;

    private static PlayerInventory Inventory => PlayerInventory.Instance;

    [Fact]
    public void ABeginnerPlaysFromLevelToLevelAndComesBackInTheMiddle()
    {
        using StartedGame game = new();
        Player player = new(game.Host);
        Assert.Equal(AppScreenType.Game, StartedGame.Router.CurrentScreen.Value);
        for (int level = 0; level < 5; level++)
        {
            // A beginner is never sent back to the main screen here: finishing one level leads
            // right into the next.
            Assert.Equal(level, Screen.LevelInfo.LevelId);
            player.PlayLevel();
        }
        Assert.True(Inventory.CloudPlayerData.Miles.MilesCount > 0);
        string word = Player.Words[0];
        player.Enter(word);
        game.Host.StepFor(1);
        // Copied into an array now, because the query would otherwise run against the board of the
        // restarted game.
        CharacterState[] left = [.. Crossword.CharacterCellsList.Select(static cell => cell.State)];

        using StartedGame again = new(game.Host.Restart(TimeSpan.FromHours(3), isKilled: true));
        // With five levels behind them the player starts on the main screen and has to go into the
        // level by hand.
        again.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].FindAll<PlayGameButton>()[0]);
        again.Host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Game && !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(5, Screen.LevelInfo.LevelId);
        Assert.Contains(word, Crossword.AlreadyFoundWords);
        // Keeps the comparison below from passing on two boards that are both untouched.
        Assert.Contains(CharacterState.Found, left);
        Assert.Equal(left, Crossword.CharacterCellsList.Select(static cell => cell.State));
        new Player(again.Host).PlayLevel();
        Assert.Equal(6, Screen.LevelInfo.LevelId);
    }

    [Fact]
    public void TheWheelTakesEachLetterOnceAndTheLastOneBack()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        player.Trace("shut");
        Assert.Equal("shut", Screen.CurrentWordController.SelectedWord);
        Vector2[] letters = Player.FindLetters("shut");
        // Going back to the letter before the last one takes the last one off: from "shut" back to
        // the u leaves "shu".
        game.Host.Drag(letters[2]);
        game.Host.Step();
        Assert.Equal("shu", Screen.CurrentWordController.SelectedWord);
        game.Host.Drag(letters[0]); // used, and not the one before: nothing happens
        game.Host.Step();
        Assert.Equal("shu", Screen.CurrentWordController.SelectedWord);
        // The t joins again, so a complete trace is let go outside the wheel; the strip must be
        // empty two frames later.
        game.Host.Drag(letters[3]);
        game.Host.Drag(new Vector2(0, 4)); // let go far away
        game.Host.Release();
        game.Host.Step(2);
        Assert.Empty(Screen.CurrentWordController.Characters);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1920, 1080)]
    public void AWordMayBeginBesideTheWheelButNotOnAButton(int width, int height)
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40), new HeadlessHost(width, height));
        Node wheel = Screen.AlphabetController;
        // The place is given in the wheel's own coordinates, so it lies beside the same letters in
        // the upright and in the wide window.
        Assert.Equal("shut", TraceFrom(wheel.ToWorld(new Vector2(-150, 230))));
        Assert.Equal("", TraceFrom(Screen.FindAll<HintView>()[0].WorldCenter));
        // The drag over the letters is the same as before; where the finger first went down
        // decides that no word begins.
        Assert.Equal("", TraceFrom(Crossword.CharacterCellsList[0].WorldCenter));
        Screen.UseHint(PlayerItem.Finger, free: true);
        Assert.Equal("", TraceFrom(wheel.ToWorld(new Vector2(-150, 230)))); // the screen waits for a cell

        string TraceFrom(Vector2 place)
        {
            game.Host.Press(place);
            Array.ForEach(Player.FindLetters("shut"), game.Host.Drag);
            game.Host.Step();
            // Read before the release, which judges the word and empties the strip.
            string word = Screen.CurrentWordController.SelectedWord;
            game.Host.Release();
            // Gives the judged word time to leave before the next trace begins.
            game.Host.StepFor(1);
            return word;
        }
    }

    [Theory]
    [InlineData("south")]
    [InlineData("thou")] // a bonus word
    public void LettersLeaveTheStripFromWhereTheyStood(string word)
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        new Player(game.Host).Trace(word);
        // Copied because the strip's own list is emptied on release, while these letters are still
        // on their way.
        CurrentWordCharacterController[] letters = [.. Screen.CurrentWordController.Characters];
        Vector2[] places = [.. letters.Select(static letter => letter.WorldPosition)];
        game.Host.Release();
        game.Host.Step();
        // One frame after the release a letter may have moved by 0.05 at most. A larger distance
        // would show as a jump when it changes from the strip to its flight.
        Assert.All(letters.Zip(places), static letter => Assert.Equal(0, Vector2.Distance(letter.First.WorldPosition, letter.Second), 0.05));
    }

    [Fact]
    public void EveryWordIsAnswered()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        List<SelectWordResult> results = [];
        // Collects one result for each word let go, in the order of entry.
        Screen.OnWordSelectedCallback += (_, result) => results.Add(result);
        foreach (string word in new[] { "out", "out", "thou", "thou", "to", "to" })
        {
            player.Enter(word);
            game.Host.Step(10);
        }
        Assert.False(StartedGame.Dialogs.IsActiveSilentDialog<NotificationDialogController>()); // too short to say that it is no word
        // Drops the two answers to "to", which are not the subject here. It throws if fewer than
        // six results came, so even words that are too short must be answered.
        results.RemoveRange(4, 2);
        // A wrong word is not remembered: the second "hust" is wrong again and not already found.
        foreach (string word in new[] { "hust", "hust" })
        {
            player.Enter(word);
            game.Host.Step(10);
        }
        Assert.Equal(
            [
                SelectWordResult.Correct,
                SelectWordResult.AlreadyFound,
                SelectWordResult.BonusWord,
                SelectWordResult.AlreadyFound,
                SelectWordResult.Wrong,
                SelectWordResult.Wrong,
            ],
            results);
        Assert.Contains("HUST", StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()!.NotificationMessage);
        // "thou" was entered twice and counts once.
        Assert.Equal(1, Screen.GameLogicModules.BonusWords.CurrentTask.CurrentWordsCollectedCount);
        game.Host.StepFor(0.1f);
        player.Trace("shot"); // the letters of the wrong word still shake: the new one stands alone, on its own cloth
        game.Host.StepFor(0.6f);
        // Four letters are those of "shot" alone; any left over from "hust" would raise the count.
        Assert.Equal(4, Screen.CurrentWordController.FindAll<CurrentWordCharacterController>().Count);
        Assert.Equal(1, Screen.CurrentWordController.FindAll<Picture>()[0].Alpha);
    }

    [Theory]
    [InlineData(false)] // it explains itself
    [InlineData(true)] // it is full
    public void TheSuitcaseWaitsUntilTheNextWordIsOver(bool isKnown)
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        // An active tutorial gives the case in which the suitcase explains itself; otherwise being
        // full is what opens it.
        TutorialSetting.SetActivity(TutorialType.BonusWordsButton, !isKnown);
        // With a target of one, the first bonus word fills the suitcase.
        Screen.GameLogicModules.BonusWords.CurrentTask.TargetWordsCount = 1;
        List<SelectWordResult> results = [];
        Screen.OnWordSelectedCallback += (_, result) => results.Add(result);
        player.Enter("thou");
        player.Trace("out");
        // The next word is held for three seconds, far longer than the suitcase would otherwise
        // wait. Nothing may cover the wheel while a finger is on it.
        game.Host.StepFor(3);
        Assert.False(IsCovered());
        game.Host.Release();
        game.Host.StepFor(0.3f);
        Assert.False(IsCovered()); // the next one may follow
        // The wait counts from the release: still free after 0.3 seconds, covered after 0.7.
        game.Host.StepFor(0.4f);
        Assert.Equal([SelectWordResult.BonusWord, SelectWordResult.Correct], results);
        Assert.True(IsCovered());

        // The two cases cover the screen in different ways, one with a tutorial and one with a
        // dialog, so either will do.
        static bool IsCovered() => StartedGame.Dialogs.HasActiveDialog() || TutorialsController.Instance.FullScreenTutorialIsActive;
    }

    [Fact]
    public void AFullSuitcaseOpensByItselfOnce()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        Screen.GameLogicModules.BonusWords.CurrentTask.TargetWordsCount = 1;
        player.Enter("thou");
        game.Host.StepFor(2);
        Assert.True(StartedGame.Dialogs.IsActiveDialog<BonusWordsDialogController>());
        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepFor(1);
        // A second bonus word while the task is still complete. The dialog was closed once and
        // must not come back by itself.
        player.Enter("thus");
        game.Host.StepFor(2);
        Assert.Equal((false, true), (StartedGame.Dialogs.HasActiveDialog(), Screen.GameLogicModules.BonusWords.CurrentTask.IsCompleted));
    }

    [Fact]
    public void AWordBelowADialogIsNotJudgedNorGoesOnAfterIt()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        // Fails on any judged word that is not correct, so the half-traced "sho" must not reach
        // the judge at all.
        Screen.OnWordSelectedCallback += static (_, result) => Assert.Equal(SelectWordResult.Correct, result);
        player.Trace("sho");
        BonusWordsDialogController dialog = StartedGame.Dialogs.ShowBonusWordsDialog("test")!;
        game.Host.StepFor(1);
        dialog.CloseDialog();
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        // The finger has been down all the time. Dragging on must not pick up where the dialog cut
        // in, so the strip stays empty until a new touch.
        Array.ForEach(Player.FindLetters("ut"), game.Host.Drag);
        game.Host.Step();
        Assert.Empty(Screen.CurrentWordController.Characters);
        game.Host.Release();
        game.Host.Step(2);
        player.Enter("shout");
        Assert.Contains("shout", Crossword.AlreadyFoundWords);
    }

    [Fact]
    public void AWordThatOthersHaveSpelledIsFoundToo()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Player player = new(game.Host);
        // The lamp opens letters until only what crosses is missing.
        WordInfo last = Crossword.GetWordInfoBySelectedWord("out")!;
        // Opens just the cells that belong to "out" and to no other word. What is left are its
        // crossings, which "south" and "shout" fill.
        foreach (CrosswordCharacterController cell in Crossword.GetWordCharacterControllers(last).Where(static cell => Crossword.GetWordsInfoByCharacterController(cell, false).Count == 1))
        {
            Crossword.AddHint(cell, silence: false, fromFoundedWord: false);
        }
        player.Enter("south");
        player.Enter("shout");
        game.Host.StepFor(1);
        Assert.True(last.IsGuessed);
        // Two words were entered and three are found: the third completed itself through its
        // crossings.
        Assert.Equal(3, Crossword.AlreadyFoundWords.Count);
    }

    /// <summary>Their letters would land on whatever board lies there by then.</summary>
    [Fact]
    public void PlanesInTheAirEndWithTheirBoard()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => DataServices.Local.SetInt("_HintCount_Plane", 1));
        // The last hint is the plane, and the player was given exactly one.
        game.Host.Tap(Screen.FindAll<HintView>()[^1]);
        // Leaves while the planes are still in flight, before their letters have landed.
        game.Host.StepFor(0.1f);
        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepUntil(static () => !Screen.IsLive && !StartedGame.Dialogs.HasActiveDialog());
        game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].FindAll<PlayGameButton>()[0]);
        game.Host.StepFor(4);
        // The hint is not lost: the cells it chose are open on return.
        Assert.NotEmpty(Crossword.CharacterCellsList.FindAll(static cell => cell.State == CharacterState.Hinted));
        // A closed cell that shows a letter would have got it from a plane of the board before.
        Assert.All(Crossword.CharacterCellsList.FindAll(static cell => cell.State == CharacterState.Default), static cell => Assert.Equal("", cell.ShownCharacter));
    }

    [Fact]
    public void ALastWordLetGoOnTheWayOutWaitsForThePlayersReturn()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        Player player = new(game.Host);
        // All words but one, so that the last trace would complete the level.
        foreach (string word in Player.Words.SkipLast(1))
        {
            player.Enter(word);
            game.Host.Step(30);
        }
        player.Trace(Player.Words[^1]);
        // The way out begins while the finger still holds the last word, and the release comes
        // five frames later.
        game.Host.Keyboard.Post(Key.Back);
        game.Host.Step(5);
        game.Host.Release();
        game.Host.StepFor(4);
        // The level may not finish behind the main screen: the player stays there and no dialog
        // opens.
        Assert.Equal((AppScreenType.Main, false), (StartedGame.Router.CurrentGameState, StartedGame.Dialogs.HasActiveDialog()));
        new SensiblePlayer(game.Host).FindAWord();
    }

    [Fact]
    public void AToastLeavesTheWheelAndThePlayButtonFree()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        LockScreenDialogController @lock = StartedGame.Dialogs.ShowLockScreenDialog()!; // covers nothing
        // The toast is asked for while another dialog is open and measured after that one has
        // closed, so its place must be right for the screen below.
        StartedGame.Dialogs.ShowNotification("Hello", 2);
        game.Host.StepFor(0.4f);
        @lock.CloseDialog();
        // The pill is the part that is seen, so its bounds are compared and not those of the whole
        // dialog.
        Box toast = StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()!.Find<Pill>()!.WorldBounds;
        Assert.False(toast.Rect.IntersectsWith(Screen.AlphabetController.WorldBounds.Rect));
        Assert.False(toast.Rect.IntersectsWith(Screen.CurrentWordController.WorldBounds.Rect));
        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Main && !StartedGame.Dialogs.HasActiveDialog());
        StartedGame.Dialogs.ShowNotification("Hello", 2);
        game.Host.StepFor(0.4f);
        // Measured again, because the toast on the main screen is a new one and has other things
        // to avoid.
        toast = StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()!.Find<Pill>()!.WorldBounds;
        Assert.All(StartedGame.Router.Screens[AppScreenType.Main].FindAll<PushButton>(), button => Assert.False(toast.Rect.IntersectsWith(button.WorldBounds.Rect)));
    }

    [Fact]
    public void TheDictionaryIsAtHandInALevel()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        // The button is recognised by its picture, compared with the art for the icon's own width.
        // Single fails if no button or more than one carries it.
        game.Host.Tap(Screen.FindAll<PushButton>().Single(static button => button.Icon is { } icon && icon.Art == Assets.Icon("dictionary", icon.Size.X)));
        game.Host.Step();
        Assert.True(StartedGame.Dialogs.IsActiveDialog<DictionaryDialogController>());
    }

    [Fact]
    public void HeldHintsGoBeforeCoins()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        HintsData hints = Inventory.CloudPlayerData.Hints;
        CoinsData coins = Inventory.CloudPlayerData.Coins;
        HintView lamp = Screen.FindAll<HintView>()[0];
        int held = hints.HintCount(PlayerItem.Lamp), before = coins.CoinsCount;
        // One tap more than there are hints. With 2 lamps held there are three taps: two use up
        // the lamps, the third costs 60 coins, and three cells are open.
        for (int i = 0; i <= held; i++)
        {
            game.Host.Tap(lamp);
            // A tap that follows too soon is taken for a double click and buys nothing.
            game.Host.StepFor(1);
        }
        Assert.Equal((0, before - 60), (hints.HintCount(PlayerItem.Lamp), coins.CoinsCount));
        Assert.Equal(held + 1, Crossword.CharacterCellsList.Count(static cell => cell.State == CharacterState.Hinted));
        // Ten coins are less than the price of 60, so the tap may neither open a cell nor take a
        // coin.
        coins.CoinsCount = 10;
        game.Host.Tap(lamp);
        game.Host.StepFor(1);
        Assert.Equal(held + 1, Crossword.CharacterCellsList.Count(static cell => cell.State == CharacterState.Hinted));
        Assert.Equal(10, coins.CoinsCount);
    }

    [Fact]
    public void ADoubleClickBuysOneHint()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        // Without a plane in hand each purchase has to be paid for, which makes a second one
        // visible in the coins.
        Inventory.CloudPlayerData.Hints.SetHintCount(PlayerItem.Plane, 0);
        Inventory.CloudPlayerData.Coins.CoinsCount = 1000;
        // A plane costs 200, so two double clicks lead from 1000 to 800 and then to 600. The
        // second round shows that buying works again after half a second.
        foreach (int left in (int[])[800, 600])
        {
            game.Host.Tap(Screen.FindAll<HintView>()[2]);
            game.Host.Step(10);
            game.Host.Tap(Screen.FindAll<HintView>()[2]);
            game.Host.StepFor(0.5f);
            Assert.Equal(left, Inventory.CloudPlayerData.Coins.CoinsCount);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFingerOpensTheCellThatIsTapped(bool usesBackKey)
    {
        using StartedGame game = StartedGame.AtLevel(40);
        HintsData hints = Inventory.CloudPlayerData.Hints;
        int held = hints.HintCount(PlayerItem.Finger);
        HintView finger = Screen.FindAll<HintView>()[1];
        CrosswordCharacterController cell = Crossword.CharacterCellsList[5];

        game.Host.Tap(finger);
        game.Host.StepFor(0.5f);
        // Both ways out of choosing a cell must have the same effect.
        if (usesBackKey)
        {
            game.Host.Keyboard.Post(Key.Back);
        }
        else
        {
            game.Host.Tap(Screen.GameScreenLocker.FindAll<PushButton>().Single()); // never mind
        }
        game.Host.StepFor(0.5f);
        // The finger is paid for when a cell is opened, not when it is picked up, so giving up
        // costs nothing.
        Assert.Equal((held, false), (hints.HintCount(PlayerItem.Finger), Screen.GameScreenLocker.IsScreenLocked));
        // The back key ends the choice and must not leave the level as well.
        Assert.Equal(AppScreenType.Game, StartedGame.Router.CurrentScreen.Value);

        game.Host.Tap(finger);
        game.Host.StepFor(0.5f);
        game.Host.Tap(cell);
        game.Host.StepFor(0.5f);
        Assert.Equal((held - 1, CharacterState.Hinted), (hints.HintCount(PlayerItem.Finger), cell.State));
    }

    /// <summary>It would cost a hint, and the letter comes anyway.</summary>
    [Fact]
    public void TheFingerOpensNoCellToWhichALetterFlies()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        HintsData hints = Inventory.CloudPlayerData.Hints;
        int held = hints.HintCount(PlayerItem.Finger);
        WordInfo word = Crossword.LevelInfo.Words[0];
        new Player(game.Host).Enter(word.Word);
        game.Host.Tap(Screen.FindAll<HintView>()[1]);
        game.Host.Step();
        // The last letter of the word, which has not arrived one frame after the finger was
        // chosen.
        CrosswordCharacterController cell = Crossword.GetWordCharacterControllers(word)[^1];
        // Makes sure that the tap falls into the gap: the screen waits for a cell, and this one
        // still counts as closed.
        Assert.Equal((true, CharacterState.Default), (Screen.GameScreenLocker.IsScreenLocked, cell.State));
        game.Host.Tap(cell);
        game.Host.StepFor(2);
        // The cell ends as found and not as hinted, and the finger is kept.
        Assert.Equal((held, CharacterState.Found), (hints.HintCount(PlayerItem.Finger), cell.State));
    }

    [Fact]
    public void TheLineOfATracedWordGoesAlongWithTheWheel()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        string word = Player.Words[0];
        new Player(game.Host).Trace(word);
        // The window changes shape while the word is held, which moves the wheel under the line.
        game.Host.Resize(new Vector2(1920, 1080));
        game.Host.Step(2);
        // Looked up after the resize, since the places from before no longer hold.
        Vector2[] letters = Player.FindLetters(word);
        // The middle between the first two letters, turned from world units into pixels. The
        // world's origin lies at half of the window, and y is turned round because pixel rows
        // count downwards.
        Vector2 pixel = game.Host.Pixels / 2 + (letters[0] + letters[1]) / 2 * new Vector2(1, -1) * Node.UnitsPerWorld * game.Host.PixelScale;
        using SKBitmap point = new(1, 1);
        game.Host.Stage.Redraw();
        game.Host.Canvas.Surface!.ReadPixels(point.Info, point.GetPixels(), point.RowBytes, (int)pixel.X, (int)pixel.Y);
        // The line must run through this point; had it stayed where it was drawn, another colour
        // would be read here.
        Assert.Equal(Screen.AlphabetController.Find<Line>()!.Color, point.GetPixel(0, 0));
    }

    /// <summary>Also in a window that has changed its shape since the level was opened.</summary>
    [Theory]
    [InlineData(720, 1280, 720, 1280)]
    [InlineData(1400, 900, 1400, 900)]
    [InlineData(400, 860, 1600, 900)]
    [InlineData(2560, 1080, 400, 860)]
    [InlineData(720, 1280, 960, 1080)]
    public void NothingOnTheScreenIsOutOfPlace(int openedWidth, int openedHeight, int width, int height)
    {
        using StartedGame game = StartedGame.AtLevel(990, host: new HeadlessHost(openedWidth, openedHeight));
        // In the first two rows this keeps the size, in the others the open level has to be laid
        // out anew.
        game.Host.Resize(new Vector2(width, height));
        game.Host.StepFor(0.5f);
        Assert.Empty(ScreenFaults.Find(game.Host));
        // Everything that the board must keep clear of: the buttons, the wheel and the strip above
        // it.
        Box[] others = [.. Screen.FindAll<PushButton>().Select(static button => button.WorldBounds), Screen.AlphabetController.WorldBounds, Screen.CurrentWordController.WorldBounds];
        Box screen = game.Host.Stage.WorldBounds;
        Assert.All(Crossword.CharacterCellsList.Select(static cell => cell.WorldBounds), cell =>
        {
            // Two opposite corners inside the screen mean that the whole cell is inside.
            Assert.True(screen.Contains(cell.Min) && screen.Contains(cell.Max));
            Assert.DoesNotContain(others, other => cell.Rect.IntersectsWith(other.Rect));
        });
    }
}
