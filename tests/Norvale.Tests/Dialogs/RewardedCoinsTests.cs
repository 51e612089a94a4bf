/*
 * Plays through the button in a level that pays 25 coins for a watched ad. The constructor starts
 * a game at level 20, shows the game screen and waits until the button is enabled and no dialog is
 * in the way. The first ad goes through an explaining dialog, and later ones start straight from
 * the tap in Watch.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class RewardedCoinsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptedAds _ads = new();
    private readonly StartedGame _game;

    public RewardedCoinsTests()
    {
        _game = new StartedGame(_host, static () => StartedGame.BeAt(20));
        StartedGame.Router.ShowGameScreen(null, animated: true, forceReinit: false);
        WaitUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Game && !StartedGame.Dialogs.HasActiveDialog() && Button.IsEnable);
    }

    private static GameScreenRewardedButton Button => Player.Screen.GameScreenRewardedButton;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheButtonExplainsItselfOnceAndPaysTwiceALevel()
    {
        int coins = Player.Coins;
        _host.Tap(Button);
        WaitUntil(static () => StartedGame.Dialogs.GetActiveDialog<GameScreenRewardedButtonConfirmationDialogController>() is { TakesInput: not false });
        Assert.Empty(ScreenFaults.Find(_host));
        _host.Tap(StartedGame.Dialogs.GetCurrentActiveDialog()!.FindAll<PushButton>()[^1]);
        _ads.End(_host, isWatched: true);
        WaitUntil(() => Player.Coins == coins + 25);

        // An ad broken off pays nothing and uses up no turn, so the next one still brings the
        // total to 25 + 25 = 50.
        Watch(isWatched: false);
        Watch(isWatched: true);
        WaitUntil(() => Player.Coins == coins + 50);
        Assert.Equal((0, false), (Button.Alpha, Button.TakesInput));
        // Called directly, because the hidden button no longer takes input and a tap would not
        // reach it.
        Button.Click();
        Assert.Equal("No more videos on this level", StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()!.NotificationMessage);
    }

    private void Watch(bool isWatched)
    {
        WaitUntil(static () => Button.IsEnable && !StartedGame.Dialogs.HasActiveDialog());
        _host.Tap(Button);
        _ads.End(_host, isWatched);
    }

    private void WaitUntil(Func<bool> isSo) => ScriptedAds.WaitUntil(_host, isSo);
}
