/*
 * Tests the guides that explain single elements of the game screen. Activating a TutorialSetting
 * allows a guide, an event or the game itself asks for it, and TutorialsController decides which
 * one shows and when. A shown element moves into the TutorialView, above the dark screen, and
 * returns to its place afterwards. The tests run a whole game in a headless host and wait between
 * steps, since guides appear and leave over several frames. The last one needs no game and checks
 * only the geometry of the hand.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Tutorials;

namespace Norvale.Tests;

public sealed class ElementTutorialTests
{
    private static TutorialsController Tutorials => TutorialsController.Instance;

    /// <summary>By the button of the guide, or by trying the lamp at once.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLampIsExplainedOnce(bool readsOnly)
    {
        using StartedGame game = StartedGame.AtLevel(4, static () => TutorialSetting.SetActivity(TutorialType.LampHintButton, true));
        game.Host.StepFor(0.7f);
        Assert.Empty(ScreenFaults.Find(game.Host));
        // Found inside the TutorialView, because the lamp itself is moved there and not copied.
        // The end of the test checks that the same object is back on the game screen.
        HintView lamp = game.Host.Stage.Find<TutorialView>()!.Find<HintView>()!;
        // Neither the back key nor a traced word may get past the guide: the screen stays and no
        // word is found.
        game.Host.Keyboard.Post(Key.Back);
        new Player(game.Host).Enter(Player.Words[0]);
        Assert.Equal((AppScreenType.Game, 0), (StartedGame.Router.CurrentScreen.Value, Player.Screen.CrosswordController.AlreadyFoundWords.Count));

        game.Host.Tap(readsOnly ? game.Host.Stage.Find<ButtonCombineView>()! : lamp);
        game.Host.StepFor(0.5f);
        Assert.False(Tutorials.FullScreenTutorialIsActive);
        // Trying the lamp closes the guide and also gives the hint, so one cell is no longer
        // hintable. Reading alone must open none.
        Assert.Equal(readsOnly ? 0 : 1, Player.Screen.CrosswordController.CharacterCellsList.Count(static cell => !cell.IsHintable));
        Assert.Equal((lamp, Vector2.One), (Player.Screen.FindAll<HintView>()[0], lamp.Scale)); // in its old place
        Assert.False(TutorialSetting.IsActive(TutorialType.LampHintButton));
        Assert.Equal(["hint_lamp_tutor_show", "hint_lamp_tutor_complete"], Reports.Sent("tutorial_info", "step"));
    }

    [Fact]
    public void AnElementThatIsExplainedGoesAlongWithTheWindow()
    {
        using StartedGame game = StartedGame.AtLevel(4, static () => TutorialSetting.SetActivity(TutorialType.LampHintButton, true));
        game.Host.StepFor(0.7f);
        // While the lamp is away, the first HintView left on the game screen is another hint. It
        // serves as the measure, as both must stand at the same X in any window.
        HintView lamp = game.Host.Stage.Find<TutorialView>()!.Find<HintView>()!, finger = Player.Screen.Find<HintView>()!;
        game.Host.Resize(new Vector2(1920, 1080));
        game.Host.StepFor(0.5f);
        Assert.Empty(ScreenFaults.Find(game.Host));
        Assert.Equal(finger.WorldPosition.X, lamp.WorldPosition.X, 0.001f);
        game.Host.Tap(game.Host.Stage.Find<ButtonCombineView>()!);
        game.Host.StepFor(0.5f);
        Assert.Equal((finger.WorldPosition.X, finger.Scale), (lamp.WorldPosition.X, lamp.Scale));
    }

    [Fact]
    public void TheGuideKeepsHisHeadInALowWindow()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => TutorialSetting.SetActivity(TutorialType.BonusWordsButton, true), new HeadlessHost(1920, 1080));
        StartedGame.Open(Levels.Make(5, 5, "carts 0 0 h", "cow 0 0", "rat 0 2", "two 0 3", "saw 0 4"));
        game.Host.StepFor(1);
        // The wheel has the letters of "oar", but the word is not on the board, so it counts as a
        // bonus word and calls up the guide.
        new Player(game.Host).Enter("oar");
        game.Host.StepUntil(static () => Tutorials.FullScreenTutorialIsActive);
        game.Host.StepFor(0.5f);
        SpeechBubble message = game.Host.Stage.Find<TutorialView>()!.Find<SpeechBubble>()!;
        Assert.True(message.Guide.WorldBounds.Max.Y <= game.Host.Stage.WorldBounds.Max.Y + 0.001f);
        Assert.False(message.WorldBounds.Rect.IntersectsWith(game.Host.Stage.Find<BonusWordsView>()!.WorldBounds.Rect));
    }

    [Fact]
    public void AHintThatTheSettingsTakeAwayIsNotExplained()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () =>
        {
            TutorialSetting.SetActivity(TutorialType.LampHintButton, true);
            TutorialSetting.SetActivity(TutorialType.PlaneHintButton, true);
        });
        game.Host.StepFor(0.7f);
        HintsSettings settings = GameSettings.Instance.HintsSettings;
        // Both guides were allowed, and the lamp's is on screen when the plane is switched off.
        // The new settings must have arrived before the tap, because closing the first guide is
        // what would bring the second.
        settings.GetHintSettings(PlayerItem.Plane)!.Enabled = false;
        ConfiguredGame.Keep(settings);
        game.Host.StepUntil(GameSettings.Instance.Update());
        game.Host.Tap(game.Host.Stage.Find<ButtonCombineView>()!);
        game.Host.StepFor(1);
        Assert.False(Tutorials.FullScreenTutorialIsActive);
    }

    [Fact]
    public void TheHandAtTheVideoButtonComesOnceAndGoesWithTheLevel()
    {
        using StartedGame game = StartedGame.AtLevel(17, static () => TutorialSetting.SetActivity(TutorialType.GameScreenRewardedButton, true));
        game.Host.StepUntil(static () => Host.Current.Stage.Find<HandClickCombineView>() is not null);
        // Switched off as soon as the hand is seen, not when the button is used, so it will not
        // come again.
        Assert.False(TutorialSetting.IsActive(TutorialType.GameScreenRewardedButton));
        foreach (string word in Player.Words)
        {
            new Player(game.Host).Enter(word);
            game.Host.Step(20);
        }
        game.Host.StepUntil(static () => StartedGame.Dialogs.IsActiveDialog<LevelCompleteDialogController>());
        Assert.Null(game.Host.Stage.Find<HandClickCombineView>());
    }

    [Fact]
    public void TheHandAtTheVideoButtonDoesNotStayInTheWay()
    {
        using StartedGame game = StartedGame.AtLevel(17, static () => TutorialSetting.SetActivity(TutorialType.GameScreenRewardedButton, true));
        game.Host.StepUntil(static () => Host.Current.Stage.Find<HandClickCombineView>() is not null);
        // Nothing is touched here: the hand must leave by itself within these seconds.
        game.Host.StepFor(7);
        Assert.Null(game.Host.Stage.Find<HandClickCombineView>());
    }

    [Fact]
    public void WhatMayShowBesideOthersComesFirstThenTheMostImportant()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        TestTutorial minor = Place(TutorialType.PlayButton), major = Place(TutorialType.WheelOfFortuneFreeSpinButton);
        TestTutorial beside = Place(TutorialType.DeadlineRewardedCoinsButton);
        (minor.Priority, major.Priority, beside.IsMultiPlay) = (1, 5, true);
        // The minor one asks first, and twice, so coming early cannot be what decides. The
        // repeated event must do no harm either.
        Tutorials.SetEvent(minor.TutorialType);
        Tutorials.SetEvent(minor.TutorialType);
        Tutorials.SetEvent(major.TutorialType);
        Tutorials.SetEvent(beside.TutorialType);
        game.Host.Step(2);
        Assert.Equal((true, false, false), (beside.IsShown, major.IsShown, minor.IsShown));
        beside.Hide();
        // The next guide waits a little after the last has gone: it is still missing after 0.25
        // seconds and there after 0.35.
        game.Host.StepFor(0.25f);
        Assert.False(major.IsShown);
        game.Host.StepFor(0.1f);
        Assert.Equal((true, false), (major.IsShown, minor.IsShown));

        StartedGame.Router.LockScreen(); // a dialog like any other
        major.OnClick();
        game.Host.StepFor(0.5f);
        Assert.False(minor.IsShown);
        // Leave to show on dialogs is not enough, since the screen beneath must fit too:
        // MainScreen keeps the guide waiting, GameScreen lets it come.
        minor.NeedShowOnDialogsToo = true;
        minor.OnWhichScreenNeedShow = TutorialScreenType.MainScreen;
        game.Host.Step(2);
        Assert.False(minor.IsShown);
        minor.OnWhichScreenNeedShow = TutorialScreenType.GameScreen;
        game.Host.Step(2);
        Assert.True(minor.IsShown);

        TestTutorial Place(TutorialType type)
        {
            // Activated before its node reaches the stage, so the guide is already allowed when
            // the controller hears of it.
            TutorialSetting.SetActivity(type, true);
            TestTutorial tutorial = new(type);
            game.Host.Stage.Add(new Node { Traits = { tutorial } });
            return tutorial;
        }
    }

    [Fact]
    public void TheScreenCanBeClosedForAWhile()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => TutorialSetting.SetActivity(TutorialType.TutorialBlockScreen, true));
        Player player = new(game.Host);
        Tutorials.SetScreenBlockEvent();
        game.Host.StepFor(0.3f);
        // The same word is traced twice. Only the second try, after the block is lifted, may be
        // found, which shows that the block and not the word stopped the first.
        player.Enter(Player.Words[0]);
        Assert.Empty(Player.Screen.CrosswordController.AlreadyFoundWords);
        Tutorials.HideTutorialAndRemoveFromOrder(TutorialType.TutorialBlockScreen, 0);
        game.Host.StepFor(0.3f);
        player.Enter(Player.Words[0]);
        Assert.Single(Player.Screen.CrosswordController.AlreadyFoundWords);
    }

    [Fact]
    public void CellsCanComeBeforeTheDarkScreenAndGoBack()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        CrosswordController crossword = Player.Screen.CrosswordController;
        CellTutorial tutorial = new(crossword) { Combines = [CombineType.Background], EventClick = crossword };
        crossword.Traits.Add(tutorial);
        TutorialSetting.SetActivity(tutorial.TutorialType, true);
        Tutorials.SetEvent(tutorial.TutorialType);
        game.Host.StepFor(0.5f);
        // One of the two cells that CellTutorial picks, so it lies before the dark screen. Tapping
        // it ends the guide; its layer must then be cleared, or it would stay in front.
        CrosswordCharacterController cell = crossword.CharacterCellsList[0];
        Assert.True(tutorial.IsShown);
        game.Host.Tap(cell); // the dark screen would take that
        game.Host.StepFor(0.5f);
        Assert.Equal((null, false), (cell.Layer, TutorialSetting.IsActive(tutorial.TutorialType)));
    }

    /// <summary>The finger always lies between its hand and what it points to, and no hand stands on its head.</summary>
    [Theory]
    [InlineData(1, 0, 0, 1)]
    [InlineData(0, -1, -90, 1)]
    [InlineData(-1, 0, 180, -1)]
    [InlineData(-1, -1, -135, -1)]
    public void TheHandTurnsToWhatItPointsAt(float x, float y, float rotation, float scale)
    {
        using HeadlessHost host = new();
        // The place lies at (x, y) from the target, and the hand turns by the angle of that
        // offset: (0, -1) gives -90 degrees, (-1, -1) gives -135. Left of the target, where x is
        // negative, Y is mirrored to -1 so that the hand is not upside down.
        Node target = new(), place = new() { WorldPosition = new Vector2(2 + x, 3 + y) };
        target.WorldPosition = new Vector2(2, 3);
        SimpleHandPointer pointer = new(place, target);
        TestTutorial tutorial = new(TutorialType.PlayButton) { Pointer = pointer, LookAtPointPosition = pointer };
        place.Traits.Add(tutorial); // nothing is live: only places count
        TutorialView view = new();
        HandPointerCombineView hand = new();
        view.Add(hand);
        hand.ReInit(tutorial, view);
        Assert.Equal((rotation, scale), (MathF.Round(hand.Rotation), hand.Scale.Y));
        Assert.Equal(place.WorldPosition, hand.WorldPosition);
    }

    private sealed class CellTutorial(CrosswordController crossword) : BaseCrosswordTutorialSetting(crossword)
    {
        public override TutorialType TutorialType => TutorialType.PlayButton;

        /// <summary>
        /// Needs a crossword of at least two cells, as a shorter list makes the range throw.
        /// </summary>
        protected override List<CrosswordCharacterController> GetCharactersForTutorial() => CrosswordController.CharacterCellsList[..2];
    }

    private sealed class TestTutorial(TutorialType type) : TutorialSetting
    {
        public override TutorialType TutorialType => type;
    }
}
