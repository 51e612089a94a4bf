/*
 * Checks when the rating dialog and the offline dialog may appear and what their buttons do. A
 * test gets its own game, started at level 30, and sets the scene through the remote settings, the
 * device's reachability and the host's calendar. Whether a dialog is due is asked through the
 * static IsDialogAvailable methods. Shown dialogs pass through Look, which waits until they take
 * input and checks their layout, and Answer, which also taps a button and waits for the dialog to
 * go.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class PlacementDialogsTests : IDisposable
{
    private readonly StartedGame _game = new(prepare: static () => StartedGame.BeAt(30));

    private HeadlessHost Host => _game.Host;

    private static OfflineModeSettings Offline => GameSettings.Instance.OfflineModeSettings;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The first button only puts the question off for LateTime, here 14 days, while the second
    /// settles it for good.
    /// </summary>
    [Fact]
    public void WhoHasRatedTheGameIsNotAskedAgain()
    {
        RateUsSettings settings = GameSettings.Instance.RateUsSettings;
        (settings.CompletedLevel, settings.LateTime) = (29, TimeSpan.FromDays(14));
        Assert.False(RateUsDialogController.IsDialogAvailable()); // the player has just reached that level
        settings.CompletedLevel = 28;
        Assert.True(RateUsDialogController.IsDialogAvailable());

        Answer(StartedGame.Dialogs.ShowRateUsDialog()!, button: 0);
        // 13.9 days fall just short of the 14. The next jump counts from the clock already moved,
        // so its 0.1 days complete them.
        Host.Calendar.SetUtcNow(Host.Clock.UtcNow.AddDays(13.9));
        Assert.False(RateUsDialogController.IsDialogAvailable());
        Host.Calendar.SetUtcNow(Host.Clock.UtcNow.AddDays(0.1));
        Assert.True(RateUsDialogController.IsDialogAvailable());

        Answer(StartedGame.Dialogs.ShowRateUsDialog()!, button: 1);
        // Far beyond the 14 days, so a mere postponement would have run out by now.
        Host.Calendar.SetUtcNow(Host.Clock.UtcNow.AddDays(100));
        Assert.False(RateUsDialogController.IsDialogAvailable());
    }

    [Fact]
    public void TheGameAsksForAConnectionOnlyWhereItIsToldTo()
    {
        (Host.Device.Reachability, Host.Device.HasLocalServices) = (Reachability.None, true);
        // A lost connection alone does not bring up the dialog; the settings have to ask for it.
        Assert.False(OfflineModeDialogController.IsDialogAvailable(PlacementType.GameScreenLevelReopen));
        (Offline.Enabled, Offline.CheckAtLevelStart, Offline.CheckAtLevelStartUnlockLevel) = (true, true, 29);
        Assert.True(OfflineModeDialogController.IsDialogAvailable(PlacementType.GameScreenLevelReopen));
        // The check at a level start has no cooldown, so asking twice gives the same answer,
        // unlike the interstitial check below.
        Assert.True(OfflineModeDialogController.IsDialogAvailable(PlacementType.GameScreenLevelReopen));
        Assert.False(OfflineModeDialogController.IsDialogAvailable(PlacementType.MainScreenGameStart));

        AdvertisingSettings ads = GameSettings.Instance.AdvertisingSettings;
        (ads.AvailableInterstitialPlacements, ads.InterstitialUnlockLevelId) = ([AdConst.FullscreenStartLevel], 0);
        (Offline.CheckAtInterstitial, Offline.CheckAtInterstitialCooldown) = (true, TimeSpan.FromHours(1));
        PlayerInventory.Instance.LocalPlayerData.Settings.SessionNumber = 2;
        // Records an ad that could not be tried for lack of a connection, which is what the
        // interstitial check looks for.
        AdPlacements.UpdateLastTryStatusWithoutInternet(AdConst.FullscreenStartLevel);
        Assert.True(OfflineModeDialogController.IsDialogAvailable(PlacementType.MainScreenGameStart));
        // The successful question just before has started the one-hour cooldown, so
        // IsDialogAvailable is not a mere query: each call can change the next answer.
        Assert.False(OfflineModeDialogController.IsDialogAvailable(PlacementType.MainScreenGameStart));
        Host.Calendar.SetUtcNow(Host.Clock.UtcNow.AddHours(1));
        Assert.True(OfflineModeDialogController.IsDialogAvailable(PlacementType.MainScreenGameStart));

        // Without ads the level start stops asking too, although it said yes twice above.
        PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds = true;
        Assert.False(OfflineModeDialogController.IsDialogAvailable(PlacementType.GameScreenLevelReopen));
    }

    [Fact]
    public void WithoutAConnectionTheDialogStaysUnlessItMayGo()
    {
        Host.Device.Reachability = Reachability.None;
        // Leaves "Try again" as the only button, and the Back key must not close the dialog
        // either.
        Offline.ClosingDialogWithoutInternet = false;
        OfflineModeDialogController dialog = StartedGame.Dialogs.ShowOfflineModeDialog()!;
        Look(dialog);
        PushButton retry = dialog.FindAll<PushButton>().Single();
        Assert.Equal("Try again", retry.Caption!.Text);
        var place = retry.Position;
        Host.Tap(retry);
        Host.Step(5);
        // A vain retry shakes the button: after five steps it is out of place, and a second later
        // it has to be back exactly where it was.
        Assert.NotEqual(place, retry.Position);
        Host.Keyboard.Post(Key.Back);
        Host.StepFor(1);
        Assert.Equal((place, true), (retry.Position, dialog.IsDialogOpen));
        Host.Device.Reachability = Reachability.LocalNetwork;
        Host.Tap(retry);
        Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());

        Host.Device.Reachability = Reachability.None;
        Offline.ClosingDialogWithoutInternet = true;
        dialog = StartedGame.Dialogs.ShowOfflineModeDialog()!;
        // The permission adds this button as the last one, at index 1, and it closes the dialog
        // while the connection is still missing.
        Assert.Equal("Play anyway", dialog.FindAll<PushButton>()[^1].Caption!.Text);
        Answer(dialog, button: 1);
    }

    /// <summary>
    /// Waits until no dialog at all is active, so it suits only buttons that do not lead to another
    /// dialog.
    /// </summary>
    private void Answer(BaseDialogController dialog, int button)
    {
        Look(dialog);
        Host.Tap(dialog.FindAll<PushButton>()[button]);
        Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
    }

    private void Look(BaseDialogController dialog)
    {
        // TakesInput can also be unset, so anything but false counts as ready.
        Host.StepUntil(() => dialog.TakesInput != false);
        Host.Step();
        Assert.Empty(ScreenFaults.Find(Host, dialog));
    }
}
