/*
 * Checks the extras laid on crossword cells: coins that are paid when a cell opens, and the offer
 * to open a cell for an ad. Most tests open a small made level or a numbered one, change the
 * settings they depend on, and enter words or call the mechanics directly. CoinCells and Offered
 * search the cells of the running level afresh on each use, so their results change as the game
 * goes on.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class MechanicsTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static IEnumerable<CrosswordCharacterController> CoinCells =>
        Crossword.CharacterCellsList.Where(static cell => cell.CrosswordMechanics.HasFlag(CrosswordMechanics.CoinsWords));

    /// <summary>
    /// Only "cart" carries coins, one on each of its four cells, and "cow" shares its first letter.
    /// Entering "cow" thus pays 1 and leaves 3. Those 3 must survive leaving and reopening the
    /// level, and "cart" then pays just them: 4 in all, not 5.
    /// </summary>
    [Fact]
    public void EachCoinOnTheBoardIsPaidOnce()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(50));
        GameSettings.Instance.LevelMechanicsSettings.CoinWords.Enabled = true;
        Open(Levels.Make(3, 4, "cart 0 0 h c", "cow 0 0"));
        Assert.Equal(4, CoinCells.Count());
        Assert.All(CoinCells, static cell => Assert.True(cell.GetMechanicsView(CrosswordMechanics.CoinsWords)!.Active));
        int coins = Player.Coins;
        new Player(game.Host).Enter("cow");
        game.Host.StepFor(2);
        Assert.Equal((coins + 1, 3), (Player.Coins, CoinCells.Count()));

        StartedGame.Router.ShowMainScreen(MainScreenPanel.MainMenu, animated: false, forceReinit: false);
        game.Host.StepFor(1);
        Open(new LevelInfo(Levels.Id, LevelInfo.LevelType.Default));
        Assert.Equal(3, CoinCells.Count());
        new Player(game.Host).Enter("cart");
        game.Host.StepFor(1);
        Assert.Equal((coins + 4, 0), (Player.Coins, CoinCells.Count()));

        void Open(LevelInfo level) => MechanicsTests.Open(game, level);
    }

    /// <summary>The dice choose the word that gets the offer; it may share its first letter with the one just found.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ACellOpensForAnAdOnceALevel(int dice)
    {
        HeadlessHost host = new() { Random = new Random(dice) };
        ScriptedAds ads = new();
        using StartedGame game = new(host, static () => StartedGame.BeAt(50));
        GameSettings.Instance.HintsSettings.DeadlockHelp.Enabled = false;
        Open(game, Levels.Make(5, 4, "cart 0 0 h", "cow 0 0", "rat 0 2"));
        new Player(host).Enter("cow");
        host.StepFor(1);
        // The cell is kept in a variable because Offered gives null once the ad has been watched.
        CrosswordCharacterController cell = Offered!;
        // A button that has just appeared is not enabled yet, so a tap before this wait could be
        // lost.
        ScriptedAds.WaitUntil(host, () => cell.CellRewardedButton.IsEnable);
        host.Tap(cell.CellRewardedButton);
        ads.End(host, isWatched: true);
        host.StepFor(2);
        Assert.NotEmpty(cell.ShownCharacter);
        Assert.Null(Offered);
        Assert.Equal(1, RewardCellsCrosswordsMechanics.RewardCellUsedCountOnCurrentLevel);
        new Player(host).Enter("cart");
        host.StepFor(1);
        Assert.Null(Offered);
    }

    /// <summary>
    /// The first game takes an offer, and the second starts 5 minutes later on the next level,
    /// where it is still refused. After 6 more minutes, 11 in all, it is granted: the time while
    /// the game was closed counts too.
    /// </summary>
    [Fact]
    public void TheNextOfferWaitsAlsoWhileTheGameIsClosed()
    {
        using StartedGame game = StartedGame.AtLevel(50);
        GameSettings.Instance.RewardHintInCellSettings.UnguessedWords = int.MaxValue;
        Assert.True(TryOffer());
        Offered!.OnRewardedCell();
        game.Host.StepFor(1);

        using StartedGame again = StartedGame.AtLevel(51, host: game.Host.Restart(TimeSpan.FromMinutes(5)));
        GameSettings.Instance.RewardHintInCellSettings.UnguessedWords = int.MaxValue;
        // Cleared so that only the waiting time can be the reason for the refusal.
        RewardCellsCrosswordsMechanics.RewardCellExpiredOnCurrentLevel = false;
        Assert.False(TryOffer());
        EventGame.Sleep(again, again.Host.Clock.UtcNow.AddMinutes(6));
        again.Host.StepFor(2);
        Assert.True(TryOffer());

        static bool TryOffer() => Crossword.TryGetMechanics<RewardCellsCrosswordsMechanics>()!.TryAddReward();
    }

    [Fact]
    public void WhatComesLaterSparesTheCellOfAnOffer()
    {
        using StartedGame game = StartedGame.AtLevel(50);
        // All cells but the first get an active button, so the random picker has a single
        // candidate and the result is certain.
        foreach (CrosswordCharacterController cell in Crossword.CharacterCellsList.Skip(1))
        {
            cell.CellRewardedButton.Active = true;
        }
        Assert.Same(Crossword.CharacterCellsList[0], Crossword.Picker.GetRandomAvailableCharacterWithoutMechanics());
    }

    private static CrosswordCharacterController? Offered => Crossword.CharacterCellsList.Find(static cell => cell.HasRewardedButton);

    private static void Open(StartedGame game, LevelInfo level)
    {
        StartedGame.Open(level);
        game.Host.StepFor(0.5f);
    }
}
