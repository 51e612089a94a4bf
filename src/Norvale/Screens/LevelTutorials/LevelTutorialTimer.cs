/*
 * Keeps a single run of a named timer: Play drops the earlier run before starting anew, and Remove
 * does nothing when none is running.
 */
using Norvale.Services.Timer;
using Quenmark.Timer;

namespace Norvale.Screens;

/// <summary>A countdown by name, that goes on while the game is closed.</summary>
internal sealed class LevelTutorialTimer(string id, Action onFinish)
{
    private ITimer? _timer;

    private static TimersManager Timers => TimersController.Instance;

    public void Play(TimeSpan period)
    {
        Remove();
        _timer = Timers.CreateOrGetTimer(id, period, TimeSpan.FromSeconds(1), loops: 0).AddFinishListener(Finish);
        Timers.StartTimer(id);
    }

    public void Remove()
    {
        if (_timer is not null)
        {
            _timer.RemoveFinishListener(Finish);
            _timer = null;
            Timers.StopTimer(id);
        }
    }

    private void Finish()
    {
        // Cleared before the callback, so that a Remove called from there does not stop a timer
        // that has already finished.
        _timer = null;
        onFinish();
    }
}
