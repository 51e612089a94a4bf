/*
 * Runs the fortune wheel in a headless game, from the bare wheel view up to the dialog with its
 * ads, timers and tutorial. The tests start a game that is prepared with StartedGame.BeAt(30) and
 * move it on by stepping the host, so waits are counted in game seconds. Tests of the dialog get
 * it from Open, which taps the icon on the main screen, while Wheel reaches the logic behind it
 * directly. Both go through static state of the running game, so a StartedGame has to exist before
 * they are used.
 */
using System.Numerics;
using Ads.Enums;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Tutorials;

namespace Norvale.Tests;

public sealed class WheelOfFortuneDialogTests
{
    /// <summary>
    /// SpinTime sets the length of the spin for the bare wheel; for the dialog it is just how long
    /// the tests wait, so it has to fit the spin that the dialog plays.
    /// </summary>
    private const float OpenTime = 0.4f, SpinTime = 5;

    private static WheelOfFortuneLogicModule Wheel => GameLogic.Instance.WheelOfFortune;

    [Fact]
    public void TheWheelAlwaysStopsOnTheSlotThatWasDrawn()
    {
        using StartedGame game = new(new HeadlessHost(72, 128), static () => StartedGame.BeAt(30));
        WheelOfFortuneWheelView wheel = new();
        game.Host.Stage.Add(wheel);
        wheel.Setup(Wheel.GetActualRewardsSlotsData(), isDialogShow: true, withAnimation: false);
        List<WheelOfFortuneSlotView> slots = wheel.FindAll<WheelOfFortuneSlotView>();
        // Slot 0 comes twice in a row because a spin to the slot that is already below the pointer
        // must turn as well: the whole turns within the range below are 720, 1080 and 1440
        // degrees.
        foreach (int winSlot in (int[])[0, 0, 7, 3, 1])
        {
            wheel.PlaySpinAnimation(winSlot, SpinTime);
            game.Host.Step(2);
            float before = slots[0].WorldRotation;
            game.Host.StepFor(SpinTime);
            Assert.InRange(before - slots[0].WorldRotation, 700, 1500); // clockwise, and every time with a swing
            // IEEERemainder brings the angle to between -180 and 180, so whole turns drop out and
            // 359.995 counts as -0.005.
            Assert.Equal(0, MathF.IEEERemainder(slots[winSlot].WorldRotation, 360), 0.01f); // upright below the pointer
        }
    }

    [Fact]
    public void ThePrizeIsThePlayersBeforeTheWheelTurns()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        WheelOfFortuneDialogController dialog = Open(game);
        WheelOfFortuneDialogView view = dialog.Find<WheelOfFortuneDialogView>()!;
        CoinsView counter = view.Find<CoinsView>()!;
        Assert.Empty(ScreenFaults.Find(game.Host));
        int before = Player.Coins;
        game.Host.Tap(view.SpinFreeButton);
        game.Host.Step();
        // One step after the tap the player owns the 100 coins, but the counter keeps the old
        // amount until the wheel has stopped.
        Assert.Equal((before + 100, $"{before}"), (Player.Coins, counter.Amount.Text));
        // The result cannot mean that the dialog has closed, as it is still open after SpinTime.
        Assert.True(StartedGame.Dialogs.CloseLastActiveDialog()); // the back key waits too
        game.Host.StepFor(SpinTime);
        Assert.True(dialog.IsDialogOpen);
        game.Host.StepFor(2);
        Assert.Equal($"{before + 100}", counter.Amount.Text);
        Assert.Contains("120", view.WheelView.FindAll<Label>().Select(static label => label.Text)); // the next win there is larger
        Assert.Single(view.WheelView.FindAll<Picture>(), static arrow => arrow is { IsLive: true, Rotation: 90 }); // and an arrow says so
        Assert.Equal((false, true, false), (view.SpinFreeButton.Active, view.TimerUnderWheel.Active, view.LockedButton.Active));
        Assert.Empty(ScreenFaults.Find(game.Host));

        game.Host.Tap(view.ChancesButton);
        game.Host.StepFor(1);
        ChancesDialogController chances = StartedGame.Dialogs.GetActiveDialog<ChancesDialogController>()!;
        Assert.Equal(8, chances.FindAll<ChanceItemView>().Count);
        Assert.Contains("120", chances.FindAll<Label>().Select(static label => label.Text));
        Assert.Empty(ScreenFaults.Find(game.Host));
    }

    [Fact]
    public void AnAdBringsOneMoreSpinIfItIsWatched()
    {
        HeadlessHost host = new();
        ScriptedAds ads = new();
        using StartedGame game = new(host, static () => StartedGame.BeAt(30));
        // Uses up the free spin first, so that the dialog opens with the button for an ad.
        Wheel.SpendSpinAndGiveRewardsWithoutAnimation(false, Wheel.GetActualRewardsSlotsData(), false, 1, out _, null);
        WheelOfFortuneDialogController dialog = Open(game);
        WheelOfFortuneRewardedButton button = dialog.Find<WheelOfFortuneRewardedButton>()!;
        ScriptedAds.WaitUntil(host, () => button.IsEnable);
        host.StepFor(0.5f);
        Assert.Empty(ScreenFaults.Find(host));
        int before = Player.Coins;
        // An ad that is broken off gives no coins, uses up none of the two spins and leaves the
        // dialog free to close.
        Watch(isWatched: false);
        Assert.Equal((before, true), (Player.Coins, dialog.IsCancelable()));
        Assert.EndsWith("0 of 2 used", button.Caption!.Text);
        ScriptedAds.WaitUntil(host, () => button.IsEnable);
        Watch(isWatched: true);
        Assert.EndsWith("1 of 2 used", button.Caption.Text);
        Assert.False(dialog.IsCancelable());
        host.StepFor(SpinTime + 2);
        Assert.True(dialog.IsCancelable());

        ScriptedAds.WaitUntil(host, () => button.IsEnable);
        // Answers from within the start of the show, so the result is there when Tap returns and
        // the next assertion needs no step.
        AdsManager.Instance.Rewarded!.OnStartShowEvent += static (_, placement) => placement.OnResultChange(AdResults.NoAdvertise);
        host.Tap(button);
        Assert.True(dialog.IsCancelable()); // refused at once: there is nothing to wait for

        // Taps the button, ends the ad and waits for its result. The dialog must stay locked
        // between the end of the ad and that result. Handlers from earlier calls stay subscribed,
        // but they count into their own variable, so results belongs to this call.
        void Watch(bool isWatched)
        {
            int results = 0;
            button.OnRewardedFinishCallback += _ => results++;
            host.Tap(button);
            ads.End(host, isWatched);
            Assert.False(dialog.IsCancelable());
            ScriptedAds.WaitUntil(host, () => results > 0);
        }
    }

    [Fact]
    public void SpinsThatComeBackWhileTheWheelIsOpenCanBeUsedAtOnce()
    {
        using StartedGame yesterday = new(prepare: static () => StartedGame.BeAt(30));
        // Three spins leave nothing to use: the first passes false, as a free one, and the other
        // two pass true.
        for (int spin = 0; spin < 3; spin++)
        {
            Wheel.SpendSpinAndGiveRewardsWithoutAnimation(spin > 0, Wheel.GetActualRewardsSlotsData(), false, spin, out _, null);
        }
        EntryCard icon = StartedGame.Router.Screens[AppScreenType.Main].Find<EntryCard>()!;
        yesterday.Host.StepFor(2);
        // The wait is 20 hours, of which two seconds have passed; the last digit is left open.
        Assert.StartsWith("19:59:5", icon.Find<Label>()!.Text);

        using StartedGame game = new(yesterday.Host.Restart(TimeSpan.FromHours(20) - TimeSpan.FromSeconds(25)));
        game.Host.StepFor(1);
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true); // a new event has presented itself
        game.Host.StepFor(1);
        WheelOfFortuneDialogView view = Open(game).Find<WheelOfFortuneDialogView>()!;
        Assert.Equal((false, true), (view.SpinFreeButton.Active, view.LockedButton.Active));
        Assert.Empty(ScreenFaults.Find(game.Host));
        game.Host.StepFor(30);
        Assert.Equal((true, false), (view.SpinFreeButton.Active, view.LockedButton.Active));
    }

    [Fact]
    public void AtItsFirstCloseTheWheelFliesIntoItsIcon()
    {
        using StartedGame game = new(prepare: static () =>
        {
            StartedGame.BeAt(30);
            TutorialSetting.SetActivity(TutorialType.WheelOfFortuneFreeSpinButton, true);
        });
        WheelOfFortuneDialogController dialog = Open(game);
        game.Host.StepUntil(static () => TutorialsController.Instance.HasActiveTutorial);
        dialog.CloseDialog();
        // Looks at the wheel just before the dialog goes: it has to be at the icon now, and 0.2
        // seconds later no dialog may be left.
        game.Host.StepFor(0.68f);
        Assert.False(TutorialsController.Instance.HasActiveTutorial);
        WheelOfFortuneWheelView wheel = dialog.Find<WheelOfFortuneWheelView>()!;
        Assert.True(Vector2.Distance(wheel.WorldCenter, Wheel.EntryDialogIconTransform!.WorldCenter) < 0.1f);
        game.Host.StepFor(0.2f);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());

        // The same controller is shown again, so the scale and alpha that the flight changed have
        // to be back. The second close, without the tutorial, must leave the wheel at full size.
        Assert.Same(dialog, Open(game));
        Assert.Equal((Vector2.One, 1), (wheel.Scale, dialog.Alpha));
        dialog.CloseDialog();
        game.Host.StepFor(0.2f);
        Assert.Equal(Vector2.One, wheel.Scale);
    }

    private static WheelOfFortuneDialogController Open(StartedGame game)
    {
        game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].Find<WheelOfFortuneEntryIconView>()!);
        game.Host.StepFor(OpenTime);
        return StartedGame.Dialogs.GetActiveDialog<WheelOfFortuneDialogController>()!;
    }
}
