/*
 * Gives the offset of local time from UTC.
 */
namespace Quenmark.TimeService;

public interface IServiceTime
{
    TimeSpan GetUtcOffset();
}
