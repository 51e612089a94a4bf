/*
 * Uses up what the game gives in limited numbers, over three days with two levels each. On each
 * day UseAllSpins() empties the wheel from the menu, and WatchForAllCoins() takes the coins of
 * each level before it is played. The day ends in the menu, and then the clock moves on by 24
 * hours while the game is paused.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class LimitsTests
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptedAds _ads = new();

    private static GameScreenRewardedButton Coins => Player.Screen.GameScreenRewardedButton;

    /// <summary>What the game gives only so often comes back by itself, and not just the first time.</summary>
    [Fact]
    public void EachDayHasItsSpinsAndEachLevelItsCoins()
    {
        using StartedGame game = new(_host, static () => StartedGame.BeAt(30));
        // WatchForAllCoins() ends the ad straight after the tap, so no confirmation may come in
        // between.
        GameSettings.Instance.GameScreenRewardedButtonSettings.IsConfirmationDialogShown = true;
        for (int day = 1; day <= 3; day++)
        {
            StartedGame.Dialogs.CloseAllActiveDialogs(force: true); // an offer has opened by itself
            _host.StepFor(1);
            UseAllSpins();
            StartedGame.Open();
            for (int level = 1; level <= 2; level++)
            {
                WatchForAllCoins();
                new Player(_host).PlayLevel();
            }
            // The next day begins with a tap on the wheel's icon, which is on the main screen.
            new SensiblePlayer(_host).GoToMenu();
            EventGame.Sleep(game, _host.Clock.UtcNow.AddDays(1));
        }
    }

    private void UseAllSpins()
    {
        _host.Tap(StartedGame.Router.Screens[AppScreenType.Main].Find<WheelOfFortuneEntryIconView>()!);
        _host.StepFor(1);
        WheelOfFortuneDialogView wheel = _host.Stage.FindAll<WheelOfFortuneDialogView>().Single(static view => view.IsLive);
        _host.Tap(wheel.SpinFreeButton);
        // One free spin and two for ads make three a day. Eight seconds are allowed for each spin
        // before the buttons are checked.
        for (int ad = 1; ad <= 2; ad++)
        {
            _host.StepFor(8);
            Assert.Equal((false, true), (wheel.SpinFreeButton.Active, wheel.SpinRewardedButton.Active));
            ScriptedAds.WaitUntil(_host, () => wheel.SpinRewardedButton.IsEnable);
            _host.Tap(wheel.SpinRewardedButton);
            _ads.End(_host, isWatched: true);
        }
        _host.StepFor(8);
        // After the third spin only the locked button is left.
        Assert.Equal((false, false, true), (wheel.SpinFreeButton.Active, wheel.SpinRewardedButton.Active, wheel.LockedButton.Active));
        _host.Keyboard.Post(Key.Back);
        _host.StepFor(2);
    }

    private void WatchForAllCoins()
    {
        for (int ad = 1; ad <= 2; ad++)
        {
            ScriptedAds.WaitUntil(_host, static () => Coins is { IsEnable: true, Alpha: 1 } && !StartedGame.Dialogs.HasActiveDialog());
            // Each ad must bring exactly 25 coins: from 100 the count goes to 125 and then to 150.
            int before = Player.Coins;
            _host.Tap(Coins);
            _ads.End(_host, isWatched: true);
            ScriptedAds.WaitUntil(_host, () => Player.Coins == before + 25);
        }
        // After the second ad the button is invisible and takes no input until the next level.
        Assert.Equal((0, false), (Coins.Alpha, Coins.TakesInput));
    }
}
