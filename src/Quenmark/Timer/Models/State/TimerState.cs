namespace Quenmark.Timer.Models.State;

/// <summary>When a timer began. How long it runs is told anew by whoever asks for it.</summary>
public sealed class TimerState(DateTime startDateTime)
{
    public DateTime StartDateTime = startDateTime;
    public DateTime StartPauseTime;
    public TimeSpan TotalPauseTime;
    public bool IsPaused;

    public TimeSpan Elapsed(DateTime now)
    {
        TimeSpan elapsed = now - StartDateTime - TotalPauseTime;
        return IsPaused ? elapsed - (now - StartPauseTime) : elapsed;
    }
}
