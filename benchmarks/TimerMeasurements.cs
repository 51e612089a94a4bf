/*
 * Times one frame's work for 1,000 running countdowns, first as plain numbers in an array, then
 * through a TimersManager. Run creates and starts the timers with a listener each, steps the host
 * once to get a frame time, and hands both variants to Stopwatches.Time.
 */
using Kiln;
using Quenmark.Timer;
using Quenmark.Timer.Controllers;
using Quenmark.Timer.Interfaces;
using Quenmark.Timer.Models.State;

namespace Norvale.Benchmarks;

/// <summary>Countdowns that run all the time.</summary>
public sealed class TimerMeasurements : Measurement
{
    private const int Timers = 1000;

    private int _heard;

    public override string Name => "timers";

    public override void Run()
    {
        using HeadlessHost host = new();
        TimersManager manager = new(new LocalPrefsTimersStateSave(), new HostClock(), new TimerControllerFactory());
        double[] bare = new double[Timers];
        for (int i = 0; i < Timers; i++)
        {
            bare[i] = i / (double)Timers;
            // The fraction i / 1000 staggers the timers: number 500 gets 100 days and half a
            // second. The long duration keeps them from running out during the measurement.
            manager.CreateOrGetTimer($"Timer{i}", TimeSpan.FromDays(100) + TimeSpan.FromSeconds(bare[i]), TimeSpan.FromSeconds(1), 0)
                .AddUpdateListener(_ => _heard++);
            manager.StartTimer($"Timer{i}");
        }
        host.Step();
        float frame = host.Clock.RealFrameTime;
        Stopwatches.Time($"a frame of {Timers} timers: bare numbers", () =>
        {
            for (int i = 0; i < Timers; i++)
            {
                bare[i] -= frame;
                if (bare[i] <= 0)
                {
                    // Starts the next second, so these numbers never run out either.
                    bare[i] = 1;
                    _heard++;
                }
            }
        });
        Stopwatches.Time($"a frame of {Timers} timers: TimersManager", manager.Update);
    }

    private sealed class HostClock : ITimeProvider
    {
        public DateTime Now => Host.Current.Clock.UtcNow;
    }
}
