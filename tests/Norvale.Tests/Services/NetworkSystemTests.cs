/*
 * Checks how the game notices a lost network and what it still allows without one. The device's
 * reachability is changed by hand, and the host's time decides whether a change lasts long enough
 * to be told.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Services.Network;

namespace Norvale.Tests;

public sealed class NetworkSystemTests
{
    [Fact]
    public void TellsChangesThatLast()
    {
        using HeadlessHost host = new();
        Assert.True(NetworkSystem.IsInternetAvailable);
        NetworkSystem network = new();
        host.StepUntil(network.Setup());
        int changes = 0;
        network.NetworkReachabilityChanged += () => changes++;

        host.StepFor(0.3f);
        host.Device.Reachability = Reachability.None;
        Assert.False(NetworkSystem.IsInternetAvailable);
        // The loss lasts a single step, so it raises no event, although IsInternetAvailable
        // follows at once.
        host.Step();
        host.Device.Reachability = Reachability.LocalNetwork;
        host.StepFor(1);
        Assert.Equal(0, changes);

        // Going from one kind of network to another counts as a change, though the internet is
        // available in both.
        host.Device.Reachability = Reachability.MobileNetwork;
        host.StepFor(1);
        Assert.Equal((1, true), (changes, NetworkSystem.IsInternetAvailable));
    }

    [Fact]
    public void WithoutANetworkWhatNeedsNoneGoesOn()
    {
        using StartedGame game = StartedGame.AtLevel(8);
        (game.Host.Device.HasLocalServices, game.Host.Device.Reachability) = (true, Reachability.None);
        // Only the second check fails, which accounts for the single dialog below.
        Assert.Equal((true, false), (DialogsHelper.CheckNetwork(), DialogsHelper.CheckWeb()));
        game.Host.StepFor(0.5f);
        Assert.Single(game.Host.Stage.FindAll<NotificationDialogController>());
    }
}
