using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Dialogs.Reward;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class GiftDialogsTests
{
    private static CoinsData Coins => PlayerInventory.Instance.CloudPlayerData.Coins;

    [Fact]
    public void TheWelcomeGiftComesByItselfAndOnlyOnce()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(7));
        int coins = Coins.CoinsCount;
        game.Host.StepFor(1);
        Assert.True(StartedGame.Dialogs.IsActiveDialog<WelcomeGiftDialogController>());
        StartedGame.Dialogs.CloseLastActiveDialog();
        game.Host.StepFor(1);
        StartedGame.Router.ShowGameScreen(null, animated: false, forceReinit: false);
        StartedGame.Router.OnLoadingDialogClosed();
        WelcomeGiftDialogController dialog = StartedGame.Dialogs.GetActiveDialog<WelcomeGiftDialogController>()!;
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host, dialog));
        PushButton get = dialog.FindAll<PushButton>().Single(static button => button.Caption?.Text == "Thank you");
        game.Host.Tap(get);
        game.Host.Tap(get);
        game.Host.StepFor(4);
        Assert.Equal(coins + 150, Coins.CoinsCount);
        StartedGame.Router.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        game.Host.StepFor(4);
        Assert.Equal($"{Coins.CoinsCount}", StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single().Amount.Text);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LeavingTheShopBringsCoinsForAVideoThatWasWatched(bool isWatched)
    {
        HeadlessHost host = new();
        ScriptedAds ads = new();
        using StartedGame game = new(host, static () => StartedGame.BeAt(30));
        ScriptedAds.WaitUntil(host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedDialogExitStore)!.CanShow);
        int coins = Coins.CoinsCount;
        Assert.Equal("shop_exit_gift", Placements.Instance.Activate(PlacementType.ExitStore));
        host.StepFor(1);
        RewardedDialogController dialog = StartedGame.Dialogs.GetActiveDialog<RewardedDialogController>()!;
        Assert.Empty(ScreenFaults.Find(host, dialog));
        StartedGame.Dialogs.CloseLastActiveDialog();
        Assert.True(dialog.IsDialogOpen);
        host.Tap(dialog.FindAll<RewardedButton>().Single());
        ads.End(host, isWatched);
        host.StepFor(4);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(coins + (isWatched ? 30 : 0), Coins.CoinsCount);
    }
}
