using Kiln;
using Quenmark.Timer.Interfaces;

namespace Norvale.Services.Timer;

/// <summary>Brings the timers forward.</summary>
public sealed class TimersControllerStateUpdater : Node
{
    /// <summary>Seconds. Such a frame means that the machine slept or the window was held, and the timers must not lose that time.</summary>
    private const float LongFrame = 1;

    private ITimersManager? _timersManager;

    public void Initialize(ITimersManager timersManager) => _timersManager = timersManager;

    protected override void OnCreated() => Host.Current.PauseChanged += OnPause;

    protected override void OnDestroyed() => Host.Current.PauseChanged -= OnPause;

    protected override void OnFrame(float seconds)
    {
        if (Host.Current.Clock.RealFrameTime > LongFrame)
        {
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
