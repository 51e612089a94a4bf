/*
 * Translates player items into the collector's currency names and reports income in them. The name
 * lookup is also the filter: an item without a name sends nothing.
 */
using Norvale.Data;

namespace Norvale.Services.Analytics;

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
        if (item.GetBiItemName() is { } currency)
        {
            // The coin cost covers the whole amount, not one item. Without a provider or a started
            // client the event is dropped.
            AnalyticsController.Instance.BiProvider?.BiEvents?.SendCurrencyIncome(
                currency, amount, sourceType, sourceName, PlayerItemHelper.GetPlayerItemCostInCoins(item, amount));
        }
    }
}
