using Kiln;
using Quenmark.Timer.Interfaces;
using Quenmark.Timer.Models;

namespace Quenmark.Timer;

/// <summary>
/// Countdowns by name that go on while the program is closed. Only their start is remembered, so a feature asks for its
/// timer again, with its period, after every start.
/// </summary>
public class TimersManager(ITimersStateSave stateSave, ITimeProvider timeProvider, ITimerFactory timerFactory) : ITimersManager
{
    private readonly TimersContainer _container = new(stateSave, timeProvider, timerFactory);

    /// <summary>The clock was asked in this frame, whose time is therefore spent already.</summary>
    private bool _knowsTime;

    public virtual void Update()
    {
        _container.Update(_knowsTime ? 0 : Host.Current.Clock.RealFrameTime);
        _knowsTime = false;
    }

    public virtual void UpdateTimersState()
    {
        _container.UpdateTimersState();
        _knowsTime = true;
    }

    public virtual bool HasTimer(string key) => _container.HasTimer(key);

    /// <summary>It began and nobody has seen it end, perhaps before the program was started.</summary>
    public virtual bool IsActive(string key) => stateSave.HasKey(key);

    public virtual ITimer GetTimer(string key) => _container.GetTimer(key);

    /// <summary>A timer that exists stays as it is; otherwise it begins now, or went on since it began in an earlier run.</summary>
    /// <param name="loops">How many periods it runs; 0 is one without loops.</param>
    public virtual ITimer CreateOrGetTimer(string key, TimeSpan period, TimeSpan updateInterval, int loops) =>
        _container.CreateOrGetTimer(key, period, updateInterval, loops);

    public virtual void StartTimer(string key) => _container.GetTimer(key).Start();

    /// <summary>Ends it early. Its finish listeners are called.</summary>
    public virtual void StopTimer(string key)
    {
        if (_container.HasTimer(key))
        {
            _container.GetTimer(key).Finish();
        }
        else
        {
            TimersLog.Write($"Container doesn't contain timer with key - {key}", LogKind.Warning);
        }
    }

    /// <summary>Whoever waits for it hears no more of it.</summary>
    public void RemoveAllListeners(string key) => _container.GetTimer(key).RemoveAllListeners();

    public void RemoveTimer(string key) => _container.RemoveTimer(key);
}
