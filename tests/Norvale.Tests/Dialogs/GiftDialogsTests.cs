using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Dialogs.Offers;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Tests.Looks;
using Norvale.Tests.Scenes;

namespace Norvale.Tests.Dialogs;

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

    [Fact]
    public void NoAds()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(9));
        StartedGame.Dialogs.ShowNoAdsPurchasedDialog();
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
    }
}
