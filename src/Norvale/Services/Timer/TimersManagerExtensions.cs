using Quenmark.Timer;

namespace Norvale.Services.Timer;

public static class TimersManagerExtensions
{
    /// <summary>Forgets a timer, whether it runs or was saved by an earlier run. Its listeners are not told.</summary>
    public static void TryCleanTimerSaveData(this TimersManager timersManager, string key)
    {
        if (!timersManager.IsActive(key))
        {
            return;
        }
        if (timersManager.HasTimer(key))
        {
            // The next event may be starting under this name. Hearing that the last one ended would end it too.
            timersManager.RemoveAllListeners(key);
        }
        timersManager.CreateOrGetTimer(key, TimeSpan.Zero, TimeSpan.Zero, 0);
        timersManager.StopTimer(key);
    }
}
