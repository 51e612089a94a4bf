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
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWelcomeGiftComesByItselfAndOnlyOnce(bool isLeftByKey)
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(7));
        int coins = Player.Coins;
        game.Host.StepFor(1);
        WelcomeGiftDialogController dialog = StartedGame.Dialogs.GetActiveDialog<WelcomeGiftDialogController>()!;
        Assert.Empty(ScreenFaults.Find(game.Host, dialog));
        Player player = new(game.Host);
        for (int press = 0; press < 2; press++)
        {
            if (isLeftByKey)
            {
                game.Host.Keyboard.Post(Key.Back);
                game.Host.Step();
            }
            else
            {
                player.Press("Thank you");
            }
        }
        game.Host.StepFor(4);
        Assert.Equal(coins + 150, Player.Coins);
        StartedGame.Open();
        game.Host.StepFor(1);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        StartedGame.Router.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        game.Host.StepFor(4);
        Assert.Equal($"{Player.Coins}", StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single().Amount.Text);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
    }

    /// <param name="isWatched">Null when nobody tells how the video ended.</param>
    /// <param name="seconds">How long the video takes.</param>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 125)]
    [InlineData(false, 1)]
    [InlineData(null, 125)]
    public void LeavingTheShopBringsCoinsForAVideoThatWasWatched(bool? isWatched, float seconds)
    {
        HeadlessHost host = new();
        ScriptedAds ads = new();
        using StartedGame game = new(host, static () => StartedGame.BeAt(30));
        ScriptedAds.WaitUntil(host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedDialogExitStore)!.CanShow);
        int coins = Player.Coins;
        Assert.Equal("shop_exit_gift", Placements.Instance.Activate(PlacementType.ExitStore));
        host.StepFor(1);
        RewardedDialogController dialog = StartedGame.Dialogs.GetActiveDialog<RewardedDialogController>()!;
        Assert.Empty(ScreenFaults.Find(host, dialog));
        StartedGame.Dialogs.CloseLastActiveDialog();
        Assert.True(dialog.IsDialogOpen);
        host.Tap(dialog.FindAll<RewardedButton>().Single());
        ScriptedAds.WaitUntil(host, () => ads.IsOn);
        host.Tap(dialog.FindAll<PushButton>()[^1]); // no refusal any more
        host.StepFor(seconds);
        Assert.True(dialog.IsDialogOpen);
        if (isWatched is { } isRewarded)
        {
            ads.End(host, isRewarded);
        }
        else
        {
            host.Tap(dialog.FindAll<PushButton>()[^1]);
        }
        host.StepFor(4);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(coins + (isWatched == true ? 30 : 0), Player.Coins);
    }
}
