using Quenmark.Timer.Models.State;

namespace Quenmark.Timer.Interfaces;

/// <summary>What drives a timer.</summary>
public interface ITimerController : ITimer
{
    void Setup(TimerState timerState, ITimeProvider timeProvider, TimeSpan updateInterval, TimeSpan period, int loops);

    void Start();

    void Finish();

    void SpendTime(float deltaTime);

    void RemoveAllListeners();

    /// <summary>Asks the clock again how much is left.</summary>
    void UpdateState();
}
