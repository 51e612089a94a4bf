using Quenmark.Timewatch;

namespace Quenmark.Timer.Models.State;

/// <summary>When a timer began. Whoever asks for it says how long it runs.</summary>
public sealed class TimerState(DateTime startDateTime)
{
    public DateTime StartDateTime = startDateTime;
    public DateTime StartPauseTime;
    public TimeSpan TotalPauseTime;
    public bool IsPaused;

    public TimeSpan Elapsed(DateTime now)
    {
        StartDateTime = PlausibleDate.Start(StartDateTime, now);
        TimeSpan elapsed = now - StartDateTime - TotalPauseTime;
        return IsPaused ? elapsed - (now - StartPauseTime) : elapsed;
    }
}
