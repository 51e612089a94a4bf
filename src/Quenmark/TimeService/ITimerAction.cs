/*
 * Starts and stops a timer and tells whether it runs.
 */
namespace Quenmark.TimeService;

public interface ITimerAction
{
    void Start();

    void Stop();

    bool IsRunning();
}
