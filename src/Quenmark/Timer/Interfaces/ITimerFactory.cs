/*
 * Lets TimersContainer make controllers without naming their class.
 */
namespace Quenmark.Timer.Interfaces;

public interface ITimerFactory
{
    ITimerController Create();
}
