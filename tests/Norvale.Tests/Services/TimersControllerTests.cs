/*
 * Tests named countdowns that run with the frames of a headless host. The constructor sets up the
 * TimeManager before the TimersController, whose shared Instance the tests then use. Start creates
 * the timer under one fixed key and sets it going, so a second timer under that key meets whatever
 * the first has left behind. Time moves only when a test steps the host or sets its calendar.
 */
using Kiln;
using Norvale.Services.Time;
using Norvale.Services.Timer;
using Quenmark.Timer;

namespace Norvale.Tests;

public sealed class TimersControllerTests : IDisposable
{
    private const string Key = "SimpleEventsActiveEventTimer";

    private readonly HeadlessHost _host = new();

    public TimersControllerTests()
    {
        TimeManager time = new();
        _host.Stage.Add(time);
        time.Setup();
        new TimersController().Setup();
    }

    private static TimersManager Timers => TimersController.Instance;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TimersRunWithTheFramesAndCatchUpAfterAPause()
    {
        Start(600);
        _host.StepFor(10);
        Assert.InRange(Timers.GetTimer(Key).TotalTime.TotalSeconds, 588.5, 590.5);
        _host.SetPaused(true);
        _host.SetPaused(false);
        // One single frame covers the whole absence: about 590 seconds were left, so 290 must
        // remain.
        _host.StepOnce(300);
        Assert.InRange(Timers.GetTimer(Key).TotalTime.TotalSeconds, 289.5, 290);
    }

    [Fact]
    public void AClockThatWasAheadCostsNoYears()
    {
        DateTime now = _host.Clock.UtcNow;
        // The timer starts while the calendar is ten years ahead. Setting it back must cost at
        // most the second that the range below allows.
        _host.Calendar.SetUtcNow(now.AddYears(10));
        Start(600);
        _host.Step();
        _host.Calendar.SetUtcNow(now);
        _host.Step();
        Assert.InRange(Timers.GetTimer(Key).TotalTime.TotalSeconds, 599, 600);
    }

    [Fact]
    public void AnEventThatTakesThePlaceOfAnotherIsNotEndedByIt()
    {
        int ended = 0;
        Start(600).AddFinishListener(() => ended++);
        Timers.TryCleanTimerSaveData(Key);
        Start(900);
        _host.Step();
        // The listener belonged to the timer that was cleaned away, so neither the cleaning nor
        // the new timer may call it.
        Assert.Equal(0, ended);
        Assert.InRange(Timers.GetTimer(Key).TotalTime.TotalSeconds, 898, 900);

        Timers.TryCleanTimerSaveData(Key);
        _host.Step();
        Assert.False(Timers.IsActive(Key));
        Timers.TryCleanTimerSaveData(Key);
        Assert.False(Timers.HasTimer(Key));
    }

    [Fact]
    public void ThePaidOutEventMayStartTheNextOneUnderItsName()
    {
        // The listener replaces its own timer while that one is being finished. What the manager
        // still does afterwards must not stop or remove the new timer of 900 seconds under the
        // same key.
        Start(600).AddFinishListener(() =>
        {
            Timers.TryCleanTimerSaveData(Key);
            Start(900);
        });
        Timers.StopTimer(Key);
        _host.Step(2);
        Assert.InRange(Timers.GetTimer(Key).TotalTime.TotalSeconds, 898, 900);
        Assert.True(Timers.IsActive(Key));
    }

    private static ITimer Start(double seconds)
    {
        ITimer timer = Timers.CreateOrGetTimer(Key, TimeSpan.FromSeconds(seconds), TimeSpan.FromSeconds(1), 0);
        Timers.StartTimer(Key);
        return timer;
    }
}
