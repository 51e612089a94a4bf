/*
 * Checks the parachutes, which drop letters into a level when it opens. They are stored before the
 * game starts, taken from the count at once, and land over the next seconds while the letter wheel
 * is still dimmed. The tests follow this by stepping the host and by reading the cells, the count
 * left and the counter in the side panel.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Tutorials;

namespace Norvale.Tests;

public sealed class ParachuteTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static int Left => PlayerInventory.Instance.CloudPlayerData.Hints.HintCount(PlayerItem.Parachute);

    /// <summary>
    /// The panel exists even when it is out of sight, so its icon's centre must lie within the
    /// stage to count as visible.
    /// </summary>
    private static bool IsCounterVisible(StartedGame game) =>
        game.Host.Stage.WorldBounds.Contains(StartedGame.Router.PlayerItemPanelsSorter.FindAll<HintsItemPanelView>()[0].HintIcon.WorldCenter);

    /// <summary>
    /// Of 6 held, 3 land and 3 are left; of 2, both land. Their cells stop being hintable at once,
    /// though their letters are still to come: after 2.4 seconds some but not all are there, after
    /// 3.4 all.
    /// </summary>
    [Theory]
    [InlineData(6, 3)] // for 11 words and more
    [InlineData(2, 2)]
    public void TheyBringLettersIntoAFreshLevel(int held, int landing)
    {
        using StartedGame game = StartedGame.AtLevel(990, () => Hold(held));
        Assert.Equal((landing, held - landing), (Crossword.CharacterCellsList.Count(static cell => !cell.IsHintable), Left));
        Assert.True(IsCounterVisible(game));
        game.Host.StepFor(2.4f);
        Assert.InRange(Crossword.CharacterCellsList.Count(static cell => cell.ShownCharacter.Length > 0), 1, landing - 1);
        Assert.True(Player.Screen.AlphabetController.Alpha < 1); // it takes no word yet
        game.Host.StepFor(1);
        Assert.Equal(1, Player.Screen.AlphabetController.Alpha);
        Assert.Equal(landing, Crossword.CharacterCellsList.Count(static cell => cell.ShownCharacter.Length > 0));
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        game.Host.StepFor(1);
        Assert.False(IsCounterVisible(game));

        using StartedGame again = new(game.Host.Restart()); // the level is no longer fresh
        StartedGame.Open();
        again.Host.StepFor(5);
        // A second landing would have lowered the count again.
        Assert.Equal(held - landing, Left);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APressMakesThemHurryUnlessTheyAreNew(bool isNew)
    {
        using StartedGame game = StartedGame.AtLevel(990, () =>
        {
            Hold(6);
            TutorialSetting.SetActivity(TutorialType.Parachute, isNew);
        });
        // The open dialog is the measure: 1.2 seconds after the press there is none for known
        // parachutes, but there is one for new ones.
        game.Host.Press(Vector2.Zero);
        game.Host.Release();
        game.Host.StepFor(1.2f);
        Assert.Equal(isNew, StartedGame.Dialogs.HasActiveDialog());
    }

    [Fact]
    public void TheirCounterLeavesTheCrosswordFreeAlsoInANewWindow()
    {
        using StartedGame game = StartedGame.AtLevel(990, static () => Hold(6), new HeadlessHost(1920, 1080));
        Assert.True(IsCounterVisible(game));
        // The game starts in a wide window and goes on in a tall one; the steps that follow let
        // the layout adapt before the bounds are compared.
        game.Host.Resize(new Vector2(720, 1280));
        game.Host.Step(2);
        Assert.True(IsCounterVisible(game));
        Node counter = StartedGame.Router.PlayerItemPanelsSorter.FindAll<HintsItemPanelView>()[0].HintIcon;
        Assert.False(counter.WorldBounds.Rect.IntersectsWith(Crossword.WorldBounds.Rect));
    }

    [Fact]
    public void AnEmptyCounterShowsOnce()
    {
        using StartedGame game = StartedGame.AtLevel(990, static () => DataServices.Local.SetBool(LocalPrefsKeys.ParachuteZeroValueShowed, false));
        game.Host.StepFor(0.5f);
        Assert.True(IsCounterVisible(game));
        game.Host.StepFor(4);
        Assert.False(IsCounterVisible(game));
        // Repeats the call that could bring the counter up; having been shown once, it must stay
        // away.
        StartedGame.Router.OnLoadingDialogClosed();
        game.Host.StepFor(0.5f);
        Assert.False(IsCounterVisible(game));
    }

    [Fact]
    public void NeighboursInTheOrderFallIntoDifferentColumns()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        List<CrosswordCharacterController>[] columns = [.. Crossword.CharacterCellsColumnsList.Where(static column => column.Count >= 3).Take(2)];
        List<CrosswordCharacterController> cells = [.. columns[0].Take(2), .. columns[1].Take(3)];
        ParachuteHintController.SortParachutes(cells);
        // With two cells of one column and three of the other, this is the only order without
        // equal neighbours: the larger group has to take both ends. The list is sorted in place.
        Assert.Equal([1, 0, 1, 0, 1], cells.Select(cell => Array.FindIndex(columns, column => column.Contains(cell))));
    }

    private static void Hold(int parachutes) => DataServices.Local.SetInt("_HintCount_Parachute", parachutes);
}
