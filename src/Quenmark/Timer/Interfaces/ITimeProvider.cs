/*
 * Gives the time from which timers reckon what has elapsed.
 */
namespace Quenmark.Timer.Interfaces;

public interface ITimeProvider
{
    DateTime Now { get; }
}
