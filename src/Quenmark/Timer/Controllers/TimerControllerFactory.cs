/*
 * Makes a new controller at each call; it needs Setup before Start.
 */
using Quenmark.Timer.Interfaces;

namespace Quenmark.Timer.Controllers;

public sealed class TimerControllerFactory : ITimerFactory
{
    public ITimerController Create() => new TimerController();
}
