/*
 * Takes the time from the host's clock in UTC, so days change at midnight UTC.
 */
using Kiln;

namespace Quenmark.UserSegmentation.Attribution;

public sealed class AttributionTimeProviderRuntime : IAttributionTimeProvider
{
    public static AttributionTimeProviderRuntime Instance { get; } = new();

    public DateTime Now => Host.Current.Clock.UtcNow;
}
