/*
 * Checks when a stuck player is pointed at a hint, at which one, and what analytics hears of it. A
 * test starts a game in a level, then lets 46 seconds pass or enters wrong words, and reads the
 * targets of the reports sent so far. Possess writes into the inventory of the running game, so it
 * comes after the start.
 */
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Segmentation;

namespace Norvale.Tests;

public sealed class DeadlockHelpTests
{
    private static string[] Shown => Reports.Sent("deadlock_show", "target");

    /// <summary>One missing word is work for a lamp, three for the finger, six for a plane.</summary>
    [Theory]
    [InlineData(1, 1, 1, 0, "plane")]
    [InlineData(1, 1, 0, 500, "finger")]
    [InlineData(1, 0, 0, 500, "lamp")]
    [InlineData(0, 0, 0, 70, "lamp")]
    [InlineData(0, 0, 0, 90, "finger")]
    public void PointsAtTheStrongestHintThatThePlayerCanUse(int lamps, int fingers, int planes, int coins, string expected)
    {
        using StartedGame game = StartedGame.AtLevel(990);
        // What is held goes before what could be bought: with 500 coins and no plane the finger is
        // named, though a plane costs 200. With nothing held the coins decide: 70 reach for a
        // lamp, 90 for a finger.
        Possess(lamps, fingers, planes, coins);
        game.Host.StepFor(46);
        Assert.Equal([expected], Shown);
    }

    [Fact]
    public void WaitsWhileOnlyCellsCanBeTouched()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Finger));
        game.Host.StepFor(46);
        Assert.Empty(Shown);
        new Player(game.Host).Press("Cancel");
        game.Host.StepFor(0.5f);
        // Half a second after the cancel is enough, so the time spent waiting for a cell has
        // counted.
        Assert.Equal(["plane"], Shown);
    }

    [Fact]
    public void MistakesBringItSoonerAndAnalyticsHearsWhetherThePlayerFollowed()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        Possess(1, 0, 0, 0);
        Fail(game, 4);
        Assert.Empty(Shown);
        // The fifth mistake is the one that matters; four leave the player alone.
        Fail(game, 1);
        Assert.True(Segment.Instance.ExecuteCondition("[deadlockcounts.mistakes] == 1"));
        game.Host.StepFor(3);
        game.Host.Tap(Player.Screen.FindAll<HintView>()[0]);
        game.Host.Step();
        Assert.Equal(("lamp", "lamp"), (Shown.Single(), Reports.Sent("deadlock_click", "target").Single()));
    }

    [Fact]
    public void ACellThatAnAdOpensIsHelpByItselfAndPointedAtTheNextTime()
    {
        using StartedGame game = StartedGame.AtLevel(40, static () => Levels.MakeSouth(40));
        Fail(game, 5);
        Assert.Contains(Player.Screen.CrosswordController.CharacterCellsList, static cell => cell.HasRewardedButton);
        Assert.Empty(Shown);
        // The first five mistakes brought the ad cell without any report; five more make it the
        // target.
        Fail(game, 5);
        Assert.Equal(["rv_cell"], Shown);
    }

    private static void Fail(StartedGame game, int times)
    {
        for (int i = 0; i < times; i++)
        {
            // Two letters of a real word are judged as a mistake.
            new Player(game.Host).Enter(Player.Words[0][..2]);
        }
    }

    private static void Possess(int lamps, int fingers, int planes, int coins)
    {
        CloudPlayerData possessions = PlayerInventory.Instance.CloudPlayerData;
        possessions.Hints.SetHintCount(PlayerItem.Lamp, lamps);
        possessions.Hints.SetHintCount(PlayerItem.Finger, fingers);
        possessions.Hints.SetHintCount(PlayerItem.Plane, planes);
        possessions.Coins.CoinsCount = coins;
    }
}
