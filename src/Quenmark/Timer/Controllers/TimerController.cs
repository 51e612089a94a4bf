/*
 * Runs one countdown over a saved TimerState. Setup binds the state and clears what the run before
 * has left, Start reads the clock and tells the start or finish listeners, and SpendTime then
 * subtracts frame time. AskClock works out the time left from the state, which corrects whatever
 * the frames have drifted. Setup must come before anything that reads the state, IsPaused
 * included.
 */
using Quenmark.Timer.Interfaces;
using Quenmark.Timer.Models.State;

namespace Quenmark.Timer.Controllers;

/// <summary>
/// Counts down in steps of its update interval, paced by the frames. The clock has the last word at every start, loop and
/// return from the background. A listener may set the timer up again; the old run then leaves the new one alone.
/// </summary>
public class TimerController : ITimerController
{
    private TimerState _timerState = null!;
    private ITimeProvider _timeProvider = null!;
    private TimeSpan _totalTime;
    private TimeSpan _updateInterval;
    private TimeSpan _period;
    /// <summary>
    /// Seconds until the next step, not the time left in all.
    /// </summary>
    private double _cachedSeconds;
    private int _currentLoop;
    private int _loops;
    /// <summary>
    /// Set once Start has told its listeners. Together with _active it tells a timer that has ended
    /// (working, not active) from one that was never started.
    /// </summary>
    private bool _working;
    private bool _active;
    /// <summary>
    /// Goes up with each Reset, so Start and Finish can see after their callbacks whether a
    /// listener has replaced the run.
    /// </summary>
    private int _run;
    private Action<TimeSpan>? _onStart;
    private Action<TimeSpan>? _onUpdate;
    private Action? _onFinish;

    public virtual TimeSpan TotalTime => _totalTime;

    public virtual int Loops => _loops;

    public virtual bool IsPaused => _timerState.IsPaused;

    public bool HasLoops => _loops > 0;

    public virtual void Setup(TimerState timerState, ITimeProvider timeProvider, TimeSpan updateInterval, TimeSpan period, int loops)
    {
        Reset();
        (_timerState, _timeProvider, _updateInterval, _period, _loops) = (timerState, timeProvider, updateInterval, period, loops);
        // The same controller may be set up again for a new run, whose listeners must not mix with
        // the old ones.
        RemoveAllListeners();
    }

    public virtual void Start()
    {
        int run = _run;
        AskClock();
        // A saved timer may have run out while the program was closed. Then only the finish
        // listeners hear of it.
        _active = _totalTime > TimeSpan.Zero;
        if (_active)
        {
            _onStart?.Invoke(_totalTime);
        }
        else
        {
            _onFinish?.Invoke();
        }
        // If a listener has called Setup or Finish, _run has moved on and this call must not mark
        // the newer run as started.
        _working |= run == _run;
    }

    public virtual void Finish()
    {
        int run = _run;
        _active = false;
        _onFinish?.Invoke();
        // Clearing without this check would wipe out a run, and its listeners, that a finish
        // listener has just set up.
        if (run == _run)
        {
            Reset();
            RemoveAllListeners();
        }
    }

    public virtual void SpendTime(float deltaTime)
    {
        if (!_active || IsPaused)
        {
            return;
        }
        _cachedSeconds -= deltaTime;
        if (_cachedSeconds <= 0)
        {
            // One call takes one step at most, and listeners hear of whole steps only, not of each
            // frame.
            _cachedSeconds = _updateInterval.TotalSeconds;
            _totalTime -= _updateInterval;
            _onUpdate?.Invoke(_totalTime);
        }
        // Asks _active again because an update listener may have finished the timer or set it up
        // anew.
        if (_active && _totalTime <= TimeSpan.Zero)
        {
            OnComplete();
        }
    }

    public virtual void UpdateState()
    {
        if (_active && !IsPaused)
        {
            // May leave zero or less. Nothing finishes here; the next SpendTime sees it and
            // completes the timer.
            AskClock();
        }
    }

    public virtual ITimer AddStartListener(Action<TimeSpan> onStart)
    {
        _onStart += onStart;
        if (_working && _active)
        {
            onStart(_totalTime);
        }
        return this;
    }

    public virtual ITimer AddUpdateListener(Action<TimeSpan> onUpdate)
    {
        _onUpdate += onUpdate;
        if (_active)
        {
            _onUpdate(_totalTime);
        }
        return this;
    }

    public virtual ITimer AddFinishListener(Action onFinish)
    {
        _onFinish += onFinish;
        // Holds for a timer that ran out. After Finish it does not, as Reset has cleared _working.
        if (_working && !_active)
        {
            onFinish();
        }
        return this;
    }

    public virtual ITimer RemoveStartListener(Action<TimeSpan> onStart)
    {
        _onStart -= onStart;
        return this;
    }

    public virtual ITimer RemoveUpdateListener(Action<TimeSpan> onUpdate)
    {
        _onUpdate -= onUpdate;
        return this;
    }

    public virtual ITimer RemoveFinishListener(Action onFinish)
    {
        _onFinish -= onFinish;
        return this;
    }

    public void RemoveAllListeners() => (_onStart, _onUpdate, _onFinish) = (null, null, null);

    private void OnComplete()
    {
        if (HasLoops)
        {
            // The clock, not the count of steps, decides which loop this is. While loops remain,
            // AskClock has set the time left in the current one and the timer stays active.
            AskClock();
            if (_currentLoop < _loops)
            {
                return;
            }
        }
        _active = false;
        _onFinish?.Invoke();
    }

    private void AskClock()
    {
        TimeSpan elapsed = _timerState.Elapsed(_timeProvider.Now);
        _totalTime = _period - elapsed;
        if (HasLoops)
        {
            // Whole periods gone by, at most _loops. With a period of 10 s and 3 loops, 25 s
            // elapsed give loop 2, and 30 s give 3, which ends the timer.
            _currentLoop = Math.Min(_loops, (int)MathF.Floor((float)(elapsed.TotalSeconds / _period.TotalSeconds)));
            if (_currentLoop < _loops && Math.Round(_totalTime.TotalSeconds) <= 0)
            {
                // Moves the time left into the current loop: after 25 s of 10 s periods it is -15
                // s, and two periods on top make 5 s.
                double seconds = _totalTime.TotalSeconds + _period.TotalSeconds * _currentLoop;
                _totalTime = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
            }
        }
        // Puts the first step where the odd remainder ends. With 10.5 s left and steps of 1 s it
        // comes after 0.5 s, and the eleventh, at 10.5 s, brings the total below zero.
        _cachedSeconds = _totalTime.TotalSeconds % _updateInterval.TotalSeconds;
    }

    private void Reset()
    {
        _run++;
        (_totalTime, _cachedSeconds, _currentLoop, _working, _active) = (TimeSpan.Zero, 0, 0, false, false);
    }
}
