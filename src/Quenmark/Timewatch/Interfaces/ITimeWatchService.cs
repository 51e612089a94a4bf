/*
 * Gives the current time in UTC to whoever needs it.
 */
namespace Quenmark.Timewatch.Interfaces;

public interface ITimeWatchService
{
    DateTime UtcNow { get; }
}
