/*
 * Turns ads and ad errors into the maps that the collector's events carry, and tells whether two
 * loads mean the same ad. Texts are lowered, so spellings that differ in case give one value.
 */
using Platform.Advertising;

namespace Norvale.Services.Analytics;

/// <summary>Ads as they are reported to the maker's own collector.</summary>
public static class AnalyticsBiExtensions
{
    /// <summary>
    /// Lowering by the invariant culture keeps the values equal on devices of any language. The
    /// latency stays a number of milliseconds.
    /// </summary>
    public static Dictionary<string, object?> ToBiEventsMap(this AdInfo ad) => new()
    {
        ["creative_id"] = ad.CreativeIdentifier.ToLowerInvariant(),
        ["network"] = ad.NetworkName.ToLowerInvariant(),
        ["test_name"] = ad.Waterfall.TestName.ToLowerInvariant(),
        ["waterfall_name"] = ad.Waterfall.Name.ToLowerInvariant(),
        ["waterfall_latency"] = ad.Waterfall.LatencyMillis,
    };

    /// <summary>
    /// Uses the same waterfall keys as the map of an ad.
    /// </summary>
    public static Dictionary<string, object?> ToBiEventsMap(this AdError error) => new()
    {
        ["response_type"] = error.Code.ToLowerName(),
        ["response_message"] = error.Message.ToLowerInvariant(),
        ["test_name"] = error.Waterfall.TestName.ToLowerInvariant(),
        ["waterfall_name"] = error.Waterfall.Name.ToLowerInvariant(),
        ["waterfall_latency"] = error.Waterfall.LatencyMillis,
    };

    /// <summary>The same ad. How long it took does not matter.</summary>
    public static bool SameAs(this AdInfo? ad, AdInfo? other) =>
        ad is not null && other is not null && ad == (other with { Waterfall = ad.Waterfall });
}
