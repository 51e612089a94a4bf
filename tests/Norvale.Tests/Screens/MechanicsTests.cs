using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Tests.Data;
using Norvale.Tests.Scenes;

namespace Norvale.Tests.Screens;

public sealed class MechanicsTests
{
    private static CrosswordController Crossword => Player.Screen.CrosswordController;

    private static int Coins => PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount;

    private static IEnumerable<CrosswordCharacterController> CoinCells =>
        Crossword.CharacterCellsList.Where(static cell => cell.CrosswordMechanics.HasFlag(CrosswordMechanics.CoinsWords));

    [Fact]
    public void EachCoinOnTheBoardIsPaidOnce()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(50));
        GameSettings.Instance.LevelMechanicsSettings.CoinWords.Enabled = true;
        Open(Levels.Make(3, 4, "cart 0 0 h c", "cow 0 0"));
        Assert.Equal(4, CoinCells.Count());
        Assert.All(CoinCells, static cell => Assert.True(cell.GetMechanicsView(CrosswordMechanics.CoinsWords)!.Active));
        int coins = Coins;
        new Player(game.Host).Enter("cow");
        game.Host.StepFor(2);
        Assert.Equal((coins + 1, 3), (Coins, CoinCells.Count()));

        StartedGame.Router.ShowMainScreen(MainScreenPanel.MainMenu, animated: false, forceReinit: false);
        game.Host.StepFor(1);
        Open(new LevelInfo(Levels.Id, LevelInfo.LevelType.Default));
        Assert.Equal(3, CoinCells.Count());
        new Player(game.Host).Enter("cart");
        game.Host.StepFor(1);
        Assert.Equal((coins + 4, 0), (Coins, CoinCells.Count()));

        void Open(LevelInfo level)
        {
            StartedGame.Router.ShowGameScreen(level, animated: false, forceReinit: false);
            StartedGame.Router.OnLoadingDialogClosed();
            game.Host.StepFor(0.5f);
        }
    }
}
