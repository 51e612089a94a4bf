/*
 * Passes on the host clock's UTC time, read anew at each call.
 */
using Kiln;
using Quenmark.Timewatch.Interfaces;

namespace Quenmark.Timewatch.Implementation;

/// <summary>The device's own clock.</summary>
public sealed class LocalTimeWatchService : ITimeWatchService
{
    public DateTime UtcNow => Host.Current.Clock.UtcNow;
}
