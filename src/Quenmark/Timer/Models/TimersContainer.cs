/*
 * Joins each controller to its saved state and passes frame time on to it. CreateOrGetTimer makes
 * or reuses a controller and sets it up, but does not start it. A finish listener added there
 * queues the key for removal, and Update carries the removal out after all timers have ticked. A
 * key is in _timersMap or in _addTimerMap, never in both, or TakeNewTimers would throw on Add.
 */
using Kiln;
using Quenmark.Timer.Exeptions;
using Quenmark.Timer.Interfaces;
using Quenmark.Timer.Models.State;
using Quenmark.Timewatch;

namespace Quenmark.Timer.Models;

/// <summary>
/// The timers by key. Listeners may make and end timers while all are ticking: what is new joins the others in the next
/// frame, what is over leaves at the end of this one.
/// </summary>
public sealed class TimersContainer
{
    private readonly ITimeProvider _timeProvider;
    private readonly ITimersStateSave _stateSave;
    private readonly ITimerFactory _timerFactory;
    private readonly Dictionary<string, ITimerController> _timersMap = [];
    /// <summary>
    /// New timers wait here because adding to _timersMap while Update walks through it would break
    /// the loop.
    /// </summary>
    private readonly Dictionary<string, ITimerController> _addTimerMap = [];
    /// <summary>
    /// Keys whose timers are over. Until the end of Update such a timer can still be found by
    /// HasTimer and GetTimer.
    /// </summary>
    private readonly List<string> _removeTimerKeys = [];

    public TimersContainer(ITimersStateSave stateSave, ITimeProvider timeProvider, ITimerFactory timerFactory)
    {
        (_stateSave, _timeProvider, _timerFactory) = (stateSave, timeProvider, timerFactory);
        _stateSave.Load();
    }

    public bool HasTimer(string key) => Find(key) is not null;

    public ITimerController GetTimer(string key) => Find(key) ?? throw new TimerNotExist(key);

    public ITimer CreateOrGetTimer(string key, TimeSpan period, TimeSpan updateInterval, int loops)
    {
        ITimerController? timer = Find(key);
        // Asking again for a timer that waits for its removal cancels the removal and begins a new
        // run.
        bool isOver = _removeTimerKeys.Remove(key);
        if (isOver)
        {
            // Without this LoadOrBegin would find the old start, and the new run would be over at
            // once.
            _stateSave.Remove(key);
        }
        if (timer is null || isOver)
        {
            // A controller that already ticks is set up again in place, which keeps its key out of
            // _addTimerMap.
            timer = _timersMap.GetValueOrDefault(key) ?? (_addTimerMap[key] = _timerFactory.Create());
            timer.Setup(LoadOrBegin(key), _timeProvider, updateInterval, period, loops);
        }
        // TimerState is compared by reference, so this object stands for this very run. RemoveRun
        // ignores a finish that comes after the key has got another state.
        TimerState? run = _stateSave.GetState(key);
        return timer.AddFinishListener(() => RemoveRun(key, run));
    }

    public void RemoveTimer(string key)
    {
        // Each CreateOrGetTimer call adds its own finish listener, so one ending may ask for the
        // same removal several times.
        if (!_removeTimerKeys.Contains(key))
        {
            _removeTimerKeys.Add(key);
        }
    }

    public void Update(float deltaTime)
    {
        TakeNewTimers();
        foreach (ITimerController timer in _timersMap.Values)
        {
            // One listener's failure must not stop the clocks of the others.
            Guard.Run((timer, deltaTime), static tick => tick.timer.SpendTime(tick.deltaTime));
        }
        foreach (string key in _removeTimerKeys)
        {
            _timersMap.Remove(key);
            _addTimerMap.Remove(key);
            // Forgets the start in the store too; otherwise the next program start would take up
            // the finished timer again.
            _stateSave.Remove(key);
            _stateSave.Save();
        }
        _removeTimerKeys.Clear();
    }

    public void UpdateTimersState()
    {
        // Timers made since the last frame have to ask the clock as well.
        TakeNewTimers();
        foreach (ITimerController timer in _timersMap.Values)
        {
            timer.UpdateState();
        }
    }

    private ITimerController? Find(string key) => _timersMap.GetValueOrDefault(key) ?? _addTimerMap.GetValueOrDefault(key);

    private TimerState LoadOrBegin(string key)
    {
        DateTime now = _timeProvider.Now;
        // A saved start counts only if it is not later than now. One that lies an hour ahead would
        // be moved by PlausibleDate.Start, so the comparison fails and the timer begins anew.
        if (_stateSave.HasKey(key) && _stateSave.GetState(key) is { } begun && PlausibleDate.Start(begun.StartDateTime, now) == begun.StartDateTime)
        {
            return begun;
        }
        TimerState state = new(now);
        _stateSave.AddTimer(key, state);
        // Saved at once, so that the start is known even if the program ends before the next save.
        _stateSave.Save();
        return state;
    }

    /// <summary>Another finish listener may have begun a new run under the same key by now. That one stays.</summary>
    private void RemoveRun(string key, TimerState? run)
    {
        if (_stateSave.HasKey(key) && _stateSave.GetState(key) == run)
        {
            RemoveTimer(key);
        }
    }

    private void TakeNewTimers()
    {
        foreach ((string key, ITimerController timer) in _addTimerMap)
        {
            _timersMap.Add(key, timer);
        }
        _addTimerMap.Clear();
    }
}
