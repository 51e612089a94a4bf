/*
 * Reads the offset from the host calendar's local time at each call.
 */
using Kiln;

namespace Quenmark.TimeService;

public sealed class ServiceTime : IServiceTime
{
    public TimeSpan GetUtcOffset() => Host.Current.Clock.Calendar.GetLocalNow().Offset;
}
