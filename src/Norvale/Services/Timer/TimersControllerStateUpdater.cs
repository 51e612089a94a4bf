using Kiln;
using Quenmark.Timer.Interfaces;

namespace Norvale.Services.Timer;

/// <summary>Brings the timers forward.</summary>
public sealed class TimersControllerStateUpdater : Node
{
    /// <summary>Seconds. Such a frame means that the machine slept or the window was held, and the timers must not lose that time.</summary>
    private const float LongFrame = 1;

    /// <summary>Seconds. Steps are paced by frames, and what a frame runs over is lost: half a minute in an hour.</summary>
    private const float ClockInterval = 60;

    private ITimersManager? _timersManager;
    private float _sinceClock;

    public void Initialize(ITimersManager timersManager) => _timersManager = timersManager;

    protected override void OnCreated() => Host.Current.PauseChanged += OnPause;

    protected override void OnDestroyed() => Host.Current.PauseChanged -= OnPause;

    protected override void OnFrame(float seconds)
    {
        float passed = Host.Current.Clock.RealFrameTime;
        _sinceClock += passed;
        if (passed > LongFrame || _sinceClock > ClockInterval)
        {
            _sinceClock = 0;
            _timersManager?.UpdateTimersState();
        }
        _timersManager?.Update();
    }

    private void OnPause(bool isPaused)
    {
        if (!isPaused)
        {
            _timersManager?.UpdateTimersState();
        }
    }
}
