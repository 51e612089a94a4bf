/*
 * Checks callbacks that fire after a span without touches, by stepping a host in simulated
 * seconds. The checker sits on the stage so that each step advances it, and its callbacks write
 * into one list, which shows their order.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;

namespace Quenmark.Tests.Utils;

public sealed class PlayerIdleCheckerTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly PlayerIdleChecker _checker = new();
    private readonly List<string> _heard = [];

    public PlayerIdleCheckerTests() => _host.Stage.Add(_checker);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EachWaitFiresOnceAndATouchArmsItAgain()
    {
        Subscribe("pause", 90);
        Subscribe("nap", 30);
        Subscribe("hint", 40, isSingleCall: true);
        _host.StepFor(29);
        Touch();
        _host.StepFor(89);
        // The touch at 29 seconds came before any wait was over, so the count restarts: 89 more
        // seconds pass 30 and 40 but not 90.
        Assert.Equal(["nap", "hint"], _heard);
        _host.StepFor(200);
        Assert.Equal(["nap", "hint", "pause"], _heard);
        _heard.Clear();
        Touch();
        // A touch ends only the waits that have fired and are still subscribed; hint was a single
        // call and is gone.
        Assert.Equal(["pause is over", "nap is over"], _heard);
        _heard.Clear();
        _host.StepFor(91);
        Assert.Equal(["nap", "pause"], _heard);
    }

    [Fact]
    public void SubscribersComeAndGoAtAnyTime()
    {
        _host.StepFor(50);
        Action late = () => _heard.Add("late");
        // The wait counts from the last activity, not from subscribing: 50 idle seconds already
        // exceed 30, so one frame suffices.
        _checker.Subscribe(30, late);
        _host.Step();
        Assert.Equal(["late"], _heard);
        Touch();
        _checker.Unsubscribe(late);
        // Unsubscribing twice must not throw.
        _checker.Unsubscribe(late);
        _host.StepFor(50);
        Assert.Equal(["late"], _heard);
    }

    private void Subscribe(string name, float seconds, bool isSingleCall = false) =>
        _checker.Subscribe(seconds, () => _heard.Add(name), () => _heard.Add($"{name} is over"), isSingleCall);

    private void Touch()
    {
        _host.Press(Vector2.Zero);
        _host.Release();
        _host.Step();
    }
}
