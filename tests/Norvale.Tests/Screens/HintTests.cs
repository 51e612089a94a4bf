/*
 * Plays levels in a headless game to check how hints are spent, bought and shown, and how the side
 * panels report them. Taps and hint calls change the counts and cell states at once or within a
 * step, while letters, praise and panels follow in game time, so many tests assert once before and
 * once after stepping the host. The properties below read the game that is running, so a
 * StartedGame must exist before they are used.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using QuenMark.Utils.KilnData;
using CharacterState = Norvale.Screens.CrosswordCharacterController.CharacterState;

namespace Norvale.Tests;

public sealed class HintTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static HintsData Hints => PlayerInventory.Instance.CloudPlayerData.Hints;

    /// <summary>
    /// A cell counts as open once its state leaves Default, which can be before its letter is
    /// shown: planes mark their cells first and bring the letters later.
    /// </summary>
    private static IEnumerable<CrosswordCharacterController> OpenCells =>
        Crossword.CharacterCellsList.Where(static cell => cell.State != CharacterState.Default);

    /// <summary>
    /// One tap takes one plane of three, leaving 2, and marks five cells within a single step. Four
    /// or more words must get the letter at index 0, which shows that the five are spread and not
    /// put into one word.
    /// </summary>
    [Fact]
    public void PlanesSpreadOverTheWordsAndCostOne()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        Hints.SetHintCount(PlayerItem.Plane, 3);
        game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Plane));
        game.Host.Step();
        Assert.Equal((5, 2), (OpenCells.Count(), Hints.HintCount(PlayerItem.Plane)));
        Assert.All(OpenCells, static cell => Assert.Empty(cell.ShownCharacter)); // the planes are still on their way
        game.Host.StepFor(5);
        Assert.All(OpenCells, static cell => Assert.NotEmpty(cell.ShownCharacter));
        Assert.True(Crossword.LevelInfo.Words.Count(static word => word.HintPositions.Contains(0)) >= 4);
    }

    [Fact]
    public void TheClickAfterTheLastHintBuysNone()
    {
        using StartedGame game = StartedGame.AtLevel(990, static () => DataServices.Local.SetInt("_HintCount_Plane", 2));
        Player.Possessions.Coins.CoinsCount = 500;
        // Each row is the pause before a tap, then the planes and coins left after it. The two
        // planes go first (1, then 0). The tap 0.6 seconds after the last plane changes nothing;
        // the next one, another 0.5 seconds later, buys a plane for 200 coins, so 500 become 300.
        foreach ((float pause, int held, int coins) in ((float, int, int)[])[(0, 1, 500), (0.6f, 0, 500), (0.6f, 0, 500), (0.5f, 0, 300)])
        {
            game.Host.StepFor(pause);
            game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Plane));
            game.Host.Step();
            Assert.Equal((held, coins), (Hints.HintCount(PlayerItem.Plane), Player.Coins));
        }
    }

    [Fact]
    public void APriceThatChangesDuringPlayIsShownAsItIsTaken()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => DataServices.Local.SetInt("_HintCount_Lamp", 0));
        HintsSettings settings = GameSettings.Instance.HintsSettings;
        settings.GetHintSettings(PlayerItem.Lamp)!.HintPrice = 33;
        ConfiguredGame.Keep(settings);
        // The kept settings reach the game only through Update, so the host steps until that has
        // finished before the button's label is read.
        game.Host.StepUntil(GameSettings.Instance.Update());
        HintView lamp = Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Lamp);
        Assert.Contains("33", lamp.FindAll<Label>().Select(static label => label.Text));
        Player.Possessions.Coins.CoinsCount = 66;
        // At a price of 33, 66 coins pay for two lamps: 66, 33, 0. The third tap finds no coins
        // and opens nothing, hence the two open cells at the end.
        foreach (int left in (int[])[33, 0, 0]) // the last coins are enough too
        {
            game.Host.Tap(lamp);
            game.Host.StepFor(2);
            Assert.Equal(left, Player.Coins);
        }
        Assert.Equal(2, OpenCells.Count());
    }

    [Fact]
    public void TheLastPlaneWinsTheLevelOnceItHasLanded()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        int level = Player.Screen.LevelInfo.LevelId;
        // The screen leaves its Default state as soon as the last cells are taken, while letters
        // are still in the air. The empty cell found after the loop proves that; the level must
        // then stay in place until they have landed.
        while (Player.Screen.State == GameScreenController.GameState.Default)
        {
            Player.Screen.UseHint(PlayerItem.Plane, free: true);
            game.Host.Step();
        }
        Assert.Contains(Crossword.CharacterCellsList, static cell => cell.ShownCharacter.Length == 0);
        game.Host.StepUntil(static () => Crossword.CharacterCellsList.TrueForAll(static cell => cell.ShownCharacter.Length > 0));
        Assert.Equal(level, Player.Screen.LevelInfo.LevelId);
        Label praise = Player.Screen.AlphabetController.Find<Praise>()!.Caption;
        Assert.Empty(praise.Text); // nobody is praised before the letters are there
        game.Host.StepFor(1);
        Assert.NotEmpty(praise.Text);
    }

    /// <summary>
    /// A target left of the middle, at -1.9, gets a start at 3.2, beyond the right end of the range
    /// (2.6), and the mirrored target gets the mirrored start. Only X is compared.
    /// </summary>
    [Theory]
    [InlineData(-1.9f, 3.2f)]
    [InlineData(1.9f, -3.2f)]
    public void APlaneComesFromTheFarSide(float target, float start) =>
        Assert.Equal(start, GameHintPlaneVfx.CalculateStartPosition(new Vector2(target, 1), new MinMaxData(-2.6f, 2.6f), 0.5f).X, 0.001f);

    /// <summary>
    /// A panel counts up from "0" to what was just given, "+3", not to the 7 that are held. Panels
    /// stack downwards in steps of 82, and one that stays does not move up when the place above it
    /// is freed.
    /// </summary>
    [Fact]
    public void SidePanelsTellWhatHasCome()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        PlayerItemPanelsSorter panels = StartedGame.Router.PlayerItemPanelsSorter;
        Hints.SetHintCount(PlayerItem.Lamp, 7); // given before it flies
        CollectItemsVfxManager.Instance.Show(PlayerItem.Lamp, Vector2.Zero, 3, oneItem: true);
        game.Host.StepFor(0.5f);
        CollectItemsVfxManager.Instance.Show(PlayerItem.Finger, Vector2.Zero, 1, oneItem: true);
        var lamps = panels.GetPanel<HintDeltaItemPanelView>(PlayerItem.Lamp);
        var fingers = panels.GetPanel<HintDeltaItemPanelView>(PlayerItem.Finger);
        float top = lamps.Position.Y;
        Assert.Equal(("0", top - 82), (lamps.ShownCount, fingers.Position.Y));
        Assert.True(game.Host.Stage.WorldBounds.Contains(lamps.HintIcon.WorldCenter));

        game.Host.StepUntil(() => !lamps.IsPanelInShowState());
        Assert.Equal("+3", lamps.ShownCount);
        Assert.False(game.Host.Stage.WorldBounds.Contains(lamps.HintIcon.WorldCenter));
        panels.GetPanel<MilesItemPanelView>(PlayerItem.Mile); // the first place is free again
        Assert.Equal((top, top - 82), (panels.GetPanel<MilesItemPanelView>(PlayerItem.Mile).Position.Y, fingers.Position.Y));
        game.Host.StepUntil(() => !fingers.IsPanelInShowState());
        // The fingers' panel has gone, but the miles' panel was fetched and not given back, so the
        // sorter still counts it as active until ReleasePanel.
        Assert.True(panels.IsHaveActivePanels);
        panels.ReleasePanel(panels.GetPanel<MilesItemPanelView>(PlayerItem.Mile));
        Assert.False(panels.IsHaveActivePanels);
    }

    /// <summary>
    /// Runs in a tall, a nearly square and a wide window, first against the ribbons of a dialog,
    /// then against the cells of a level.
    /// </summary>
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1000, 1080)]
    [InlineData(1920, 1080)]
    public void SidePanelsCoverNeitherLettersNorTitles(int width, int height)
    {
        using StartedGame game = new(new HeadlessHost(width, height), static () => StartedGame.BeAt(990));
        StartedGame.Dialogs.ShowWheelOfFortuneDialog();
        AssertUncovered(game.Host.Stage.FindAll<Ribbon>());
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        StartedGame.Open();
        AssertUncovered(Crossword.CharacterCellsList);

        void AssertUncovered(IReadOnlyList<Node> read)
        {
            game.Host.StepFor(1);
            CollectItemsVfxManager.Instance.Show(PlayerItem.Lamp, Vector2.Zero, 1, oneItem: true);
            CollectItemsVfxManager.Instance.Show(PlayerItem.Plane, Vector2.Zero, 1, oneItem: true);
            game.Host.StepFor(0.6f);
            List<SidePanel> panels = StartedGame.Router.PlayerItemPanelsSorter.FindAll<SidePanel>();
            Assert.Equal(2, panels.Count);
            Assert.All(panels, panel => Assert.DoesNotContain(read, node => node.WorldBounds.Rect.IntersectsWith(panel.WorldBounds.Rect)));
            // Both panels must be gone before the next call, which expects to find exactly two.
            game.Host.StepUntil(static () => !StartedGame.Router.PlayerItemPanelsSorter.IsHaveActivePanels);
        }
    }

    /// <summary>
    /// A panel obeys only its current state controller: a stranger cannot hide it, even with force.
    /// The owner's hiding is a tween that ends later; as control passes to another before that, it
    /// must no longer hide the panel once it is done. The new holder can.
    /// </summary>
    [Fact]
    public void OnlyWhoHoldsAPanelHidesIt()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        BaseItemPanelView panel = StartedGame.Router.PlayerItemPanelsSorter.FindAll<HintsItemPanelView>()[0];
        (object owner, object other, object stranger) = (new object(), new object(), new object());
        panel.SetStateController(owner);
        panel.ShowPanel(onlyAnimation: false);
        game.Host.StepFor(0.5f);
        panel.HidePanel(stranger, force: false, onlyAnimation: false);
        panel.HidePanel(stranger, force: true, onlyAnimation: false);
        Tween late = panel.HidePanel(owner, force: false, onlyAnimation: false);
        panel.SetStateController(other); // before the first owner's turn comes
        game.Host.StepUntil(late.Done);
        Assert.True(panel.IsPanelInShowState());
        Assert.True(game.Host.Stage.WorldBounds.Contains(panel.HintIcon.WorldCenter));
        game.Host.StepUntil(panel.HidePanel(other, force: false, onlyAnimation: false).Done);
        Assert.False(panel.IsPanelInShowState());
    }
}
