namespace Quenmark.Timer.Interfaces;

/// <summary>A countdown. A late listener is told at once what it has missed.</summary>
public interface ITimer
{
    /// <summary>What is left, as of the last step.</summary>
    TimeSpan TotalTime { get; }

    ITimer AddStartListener(Action<TimeSpan> onStart);

    ITimer AddUpdateListener(Action<TimeSpan> onUpdate);

    ITimer AddFinishListener(Action onFinish);

    ITimer RemoveStartListener(Action<TimeSpan> onStart);

    ITimer RemoveUpdateListener(Action<TimeSpan> onUpdate);

    ITimer RemoveFinishListener(Action onFinish);
}
