/*
 * Turns items and ads into the names and maps that reports use. The income methods all end in the
 * overload that takes an item and an amount, which looks up the currency name and sends through
 * BiProvider. For a list of rewards the amounts are first added up by item, so 50 and 30 coins go
 * out as one event of 80. SameAs gives the second ad the first one's waterfall before comparing by
 * value, and is false if either ad is null.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Platform.Advertising;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

public static class AnalyticsExtensions
{
    /// <summary>
    /// Mile is the exception, as it is reported in the plural.
    /// </summary>
    public static string GetAnalyticsItemName(this PlayerItem item) => item == PlayerItem.Mile ? "miles" : item.ToLowerName();
}

/// <summary>What the maker's own collector calls things.</summary>
public static class BiExtensions
{
    /// <summary>Null for what is no currency there.</summary>
    public static string? GetBiItemName(this PlayerItem item) => item switch
    {
        PlayerItem.Coins => "coins",
        PlayerItem.Lamp => "hint_open_first_letter",
        PlayerItem.Finger => "hint_open_any_letter",
        PlayerItem.Parachute => "auto_opener",
        PlayerItem.Plane => "hint_open_several_letters",
        _ => null,
    };

    public static void TrySendBiCurrencyIncomeEvent(PlayerItem item, int amount, string sourceType, string sourceName)
    {
        // Items without a currency name, such as Mile, end here before AnalyticsController is
        // touched.
        if (item.GetBiItemName() is { } currency)
        {
            // Nothing is sent while BiProvider or BiEvents is null, but reading BiProvider before
            // Setup throws. The last argument is what the whole amount is worth in coins.
            AnalyticsController.Instance.BiProvider?.BiEvents?.SendCurrencyIncome(
                currency, amount, sourceType, sourceName, PlayerItemHelper.GetPlayerItemCostInCoins(item, amount));
        }
    }

    public static void TrySendBiCurrencyIncomeEvent(StoreContainer reward, string sourceType, string sourceName) =>
        TrySendBiCurrencyIncomeEvent(reward.Type, reward.Amount, sourceType, sourceName);

    /// <summary>One event for each kind of item.</summary>
    public static void TrySendBiCurrenciesIncomeEvents(IEnumerable<StoreContainer> rewards, string sourceType, string sourceName) =>
        rewards.ForeachCollapsedItemSum(
            static reward => reward.Type,
            static reward => reward.Amount,
            (item, amount) => TrySendBiCurrencyIncomeEvent(item, amount, sourceType, sourceName));
}

/// <summary>Ads as they are reported to the maker's own collector.</summary>
public static class AnalyticsBiExtensions
{
    /// <summary>
    /// The texts must not be null, since each is put into lower case. The latency stays a number.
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
    /// Uses the same three keys for the test and the waterfall as the map of an ad, so keep them
    /// alike in both.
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
