/*
 * Builds the field maps of the standard game events and hands each, with its name, to the
 * sendEvent delegate, which decides what becomes of it. The purchase events share Purchase for
 * their fields, and the currency events share SendCurrency. The ad events also share state: a
 * loaded ad and a finished one store their additional info by ad type, and SendAdFreezedEvent
 * reads it back. Apart from that cache, the calls don't depend on each other, and no order is
 * enforced.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quenmark.BiAnalytics;

/// <summary>The events that every game has, with their fixed fields. Prices are in the player's currency or in US dollars, as named.</summary>
public sealed class BiEvents(Action<string, Dictionary<string, object?>?> sendEvent)
{
    /// <summary>
    /// The filter compares these names with the configured ones, so a changed name also needs a
    /// changed configuration. BiConfig.GetDefault lists all of them but ad_freezed and
    /// screen_changed, which pass only when a configuration names them.
    /// </summary>
    public const string AdAvailableEvent = "ad_available";
    public const string AdLoadedEvent = "ad_loaded";
    public const string AdStartedEvent = "ad_started";
    public const string AdFinishedEvent = "ad_finished";
    public const string AdFreezedEvent = "ad_freezed";
    public const string ScreenChangedEvent = "screen_changed";
    public const string CurrencyIncomeEvent = "currency_income";
    public const string CurrencyOutcomeEvent = "currency_outcome";
    public const string ShopOpenEvent = "shop_opened";
    public const string IapStartedEvent = "iap_started";
    public const string IapPurchaseFailedEvent = "iap_purchase_failed";
    public const string IapPurchaseCompletedEvent = "iap_purchase_completed";

    /// <summary>The latest ad of each type.</summary>
    private readonly ConcurrentDictionary<string, Dictionary<string, object?>?> _lastAdditionalInfo = new();

    /// <summary>
    /// The other methods of this class send through here too. A null map is passed on as it is.
    /// </summary>
    public void SendEvent(string eventName, Dictionary<string, object?>? eventData) => sendEvent(eventName, eventData);

    public void SendAdAvailable(string adType, string placement, string status) =>
        SendEvent(AdAvailableEvent, new() { ["ad_type"] = adType, ["placement"] = placement, ["status"] = status });

    public void SendAdLoadedEvent(string adType, string status, float revenue, Dictionary<string, object?>? additionalInfo)
    {
        SendEvent(AdLoadedEvent, new()
        {
            ["ad_type"] = adType,
            ["status"] = status,
            ["revenue"] = ToText(revenue),
            ["additional_info"] = additionalInfo,
        });
        CacheAdditionalInfo(adType, additionalInfo);
    }

    public void SendAdStartedEvent(string adType, string placement, string status, Dictionary<string, object?>? additionalInfo) =>
        SendEvent(AdStartedEvent, new()
        {
            ["ad_type"] = adType,
            ["placement"] = placement,
            ["status"] = status,
            ["additional_info"] = additionalInfo,
        });

    /// <summary>Only now is it certain that the ad started, so this reports both.</summary>
    public void SendAdFinishedEvent(
        string adType, string placement, bool status, float revenue, Dictionary<string, object?>? adInfo, Dictionary<string, object?>? errorInfo)
    {
        // A failed ad gives a single ad_started with the status "failed", which carries both maps
        // merged. No ad_finished follows, and the cached info stays as it was.
        if (!status)
        {
            SendAdStartedEvent(adType, placement, "failed", ConcatDictionary(adInfo, errorInfo));
            return;
        }
        // Sent first, so that the start comes before the finish. Both events refer to the same
        // adInfo map, not to copies.
        SendAdStartedEvent(adType, placement, "success", adInfo);
        SendEvent(AdFinishedEvent, new()
        {
            ["ad_type"] = adType,
            ["placement"] = placement,
            ["revenue"] = ToText(revenue),
            ["additional_info"] = adInfo,
        });
        CacheAdditionalInfo(adType, adInfo);
    }

    /// <summary>
    /// For a type of which no ad has loaded or finished yet, the lookup gives null, and
    /// additional_info is still present with that null.
    /// </summary>
    public void SendAdFreezedEvent(string adType, string placement, bool isRewardReceived) => SendEvent(AdFreezedEvent, new()
    {
        ["ad_type"] = adType,
        ["placement"] = placement,
        ["is_reward_received"] = isRewardReceived,
        ["additional_info"] = _lastAdditionalInfo.GetValueOrDefault(adType),
    });

    public void SendScreenChanged(bool manual, string screenFrom, string screenTo) => SendEvent(ScreenChangedEvent, new()
    {
        ["method"] = manual ? "manual" : "auto",
        ["screen_from"] = screenFrom,
        ["screen_to"] = screenTo,
    });

    public void SendCurrencyIncome(string currency, int amount, string sourceType, string sourceName, int valueInCoins) =>
        SendCurrency(CurrencyIncomeEvent, currency, amount, sourceType, sourceName, valueInCoins);

    public void SendCurrencyOutcome(string currency, int amount, string sourceType, string sourceName, int valueInCoins) =>
        SendCurrency(CurrencyOutcomeEvent, currency, amount, sourceType, sourceName, valueInCoins);

    public void SendShopOpen(string locationFrom, string withElements) =>
        SendEvent(ShopOpenEvent, new() { ["location_from"] = locationFrom, ["with_elements"] = withElements });

    /// <summary>
    /// Passes null as the order id, so the event has no order_id field at all.
    /// </summary>
    public void SendIapStarted(string productId, string currencyCode, double currencyPrice, double price, int discount, string location) =>
        SendEvent(IapStartedEvent, Purchase(productId, null, currencyCode, currencyPrice, price, discount, location));

    public void SendIapPurchaseFailed(
        string productId, string currencyCode, double currencyPrice, double price, int discount, string location, string reason)
    {
        Dictionary<string, object?> data = Purchase(productId, null, currencyCode, currencyPrice, price, discount, location);
        data["reason"] = reason;
        SendEvent(IapPurchaseFailedEvent, data);
    }

    /// <param name="receipt">The store's proof, which names the order.</param>
    public void SendIapPurchaseCompleted(
        string productId, string? receipt, string currencyCode, double currencyPrice, double price, int discount, string location) =>
        SendEvent(IapPurchaseCompletedEvent, Purchase(productId, ParseReceipt(receipt), currencyCode, currencyPrice, price, discount, location));

    /// <summary>The order id; empty when the receipt is of another kind.</summary>
    public static string ParseReceipt(string? receipt)
    {
        try
        {
            // The receipt is JSON nested as text: Payload is a string that holds JSON, its json is
            // again such a string, and orderId lies in the innermost object. If a layer is
            // missing, is not text or is not an object, Parse gives null, and the null runs
            // through to the empty result.
            JToken? order = Parse(Parse(Parse(receipt)?["Payload"])?["json"])?["orderId"];
            // Only text counts as an id: an orderId given as the number 17 yields an empty string.
            return order?.Type == JTokenType.String ? (string)order! : "";
        }
        catch (JsonException)
        {
            // Text that is not valid JSON at some layer ends here, and so does an empty receipt.
            return "";
        }
    }

    /// <summary>If both have a key, the second one wins.</summary>
    private static Dictionary<string, object?> ConcatDictionary(Dictionary<string, object?>? first, Dictionary<string, object?>? second)
    {
        // A new map is filled, so neither of the caller's maps changes. For example, {code: 1,
        // net: a} and {code: 2} give {code: 2, net: a}, and two nulls give an empty map.
        Dictionary<string, object?> both = new(first ?? []);
        foreach ((string key, object? value) in second ?? [])
        {
            both[key] = value;
        }
        return both;
    }

    /// <summary>
    /// A string argument converts implicitly to a JValue, so the outer receipt passes the same test
    /// as the inner layers. A null receipt becomes a JValue without a string and gives null.
    /// Malformed JSON throws a JsonException, which ParseReceipt catches.
    /// </summary>
    private static JObject? Parse(JToken? text) => text is JValue { Value: string json } ? JToken.Parse(json) as JObject : null;

    /// <summary>
    /// Eight fixed decimals and a point in every culture: 0.5 becomes 0.50000000, and 0.000015
    /// becomes 0.00001500 instead of a form with an exponent.
    /// </summary>
    private static string ToText(float revenue) => revenue.ToString("F8", CultureInfo.InvariantCulture);

    private static Dictionary<string, object?> Purchase(
        string productId, string? orderId, string currencyCode, double currencyPrice, double price, int discount, string location)
    {
        Dictionary<string, object?> data = new() { ["product_id"] = productId };
        // Null leaves the field out, while an empty id, as ParseReceipt gives for an unreadable
        // receipt, is written as an empty text.
        if (orderId is not null)
        {
            data["order_id"] = orderId;
        }
        data["currency"] = currencyCode;
        data["price_in_currency"] = currencyPrice;
        data["price_in_usd"] = price;
        data["discount"] = discount;
        data["location"] = location;
        return data;
    }

    /// <summary>
    /// Income and outcome have the same fields, and the amount gets no sign here, so only the event
    /// name tells the direction.
    /// </summary>
    private void SendCurrency(string eventName, string currency, int amount, string sourceType, string sourceName, int valueInCoins) =>
        SendEvent(eventName, new()
        {
            ["currency"] = currency,
            ["amount"] = amount,
            ["source_type"] = sourceType,
            ["source_name"] = sourceName,
            ["value_in_coins"] = valueInCoins,
        });

    /// <summary>
    /// A null info is stored too and replaces the earlier one, so that a freeze does not report the
    /// info of an older ad.
    /// </summary>
    private void CacheAdditionalInfo(string adType, Dictionary<string, object?>? info) => _lastAdditionalInfo[adType] = info;
}
