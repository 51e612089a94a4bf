/*
 * Reports shop visits, offers and purchases, and keeps the records behind the purchase figures. A
 * finished purchase enters through TrackIapProperty, which updates the stored history, the total
 * revenue and the total count, and sends a property for each. The figures for the last 30 days are
 * worked out anew from the history, both after a purchase and when TrackMonthIapProperty is
 * called. The other methods keep nothing and only send events.
 */
using Kiln;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Purchases;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>The shop, its offers, and what the player has bought.</summary>
    public static class Shop
    {
        /// <summary>
        /// Upper limit of the stored history. The monthly figures can only count purchases that are
        /// still in it.
        /// </summary>
        private const int PurchasesListMaxCount = 1000;
        private const int DaysToCheckPurchases = 30;

        /// <summary>
        /// Read anew for each event, so it is the balance at the moment of sending.
        /// </summary>
        private static string CoinsBalance => PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount.ToString();

        /// <summary>A purchase is complete.</summary>
        /// <param name="revenueAmount">In US dollars.</param>
        public static void TrackIapProperty(double revenueAmount)
        {
            // Each of these steps adds to stored data or passes the amount on, so call this once
            // for a purchase: a second call would count it twice.
            RecordPurchase(revenueAmount);
            TrackTotalIapRevenue(revenueAmount);
            TrackTotalIapCount();
            AnalyticsController.Instance.TrackAllRevenueEvent(revenueAmount);
        }

        public static void RecordPurchase(double revenueAmount)
        {
            AnalyticsPurchasesHistory history = DataServices.Local.GetObject<AnalyticsPurchasesHistory>(LocalPrefsKeys.IapHistoryList) ?? new();
            // Room is made before adding, so a full list of 1000 drops its oldest entry and is
            // back at 1000 afterwards. Index 0 is the oldest because new purchases go to the end.
            if (history.Purchases.Count >= PurchasesListMaxCount)
            {
                history.Purchases.RemoveAt(0);
            }
            // Local time, because TrackMonth compares the date with the local clock.
            history.Purchases.Add(new AnalyticsIapInfo(revenueAmount, Host.Current.Clock.LocalNow));
            DataServices.Local.SetObject(LocalPrefsKeys.IapHistoryList, history);
            TrackMonth(history);
        }

        public static void TrackTotalIapRevenue(double revenueAmount)
        {
            // The property below is read back from the store, so it carries the total as
            // RevenueInfo returns it, not the bare sum.
            RevenueInfo.Instance.TotalIapRevenue += revenueAmount;
            Aggregator.TrackProperty("nv_total_iap_revenue", RevenueInfo.Instance.TotalIapRevenue);
        }

        public static void TrackTotalIapCount()
        {
            int count = DataServices.Local.GetInt(LocalPrefsKeys.IapTotalCount) + 1;
            // The new count is stored before it is sent, so the next purchase goes on from it.
            DataServices.Local.SetInt(LocalPrefsKeys.IapTotalCount, count);
            Aggregator.TrackProperty("nv_total_iap_count", count);
        }

        /// <summary>Reports the purchases of the last month, if there was ever one.</summary>
        public static void TrackMonthIapProperty()
        {
            // Without a history nothing is sent. A history with only older purchases does send
            // zeros, which brings earlier monthly figures down.
            if (DataServices.Local.GetObject<AnalyticsPurchasesHistory>(LocalPrefsKeys.IapHistoryList) is { } history)
            {
                TrackMonth(history);
            }
        }

        public static void TrackStartIapEvent(string itemId) => TrackIapEvent("iap_start", itemId);

        public static void TrackCompleteIapEvent(string itemId) => TrackIapEvent("iap_complete", itemId);

        public static void TrackNoAdsBoughtAfter(string after) => Aggregator.TrackEvent("no_ads_dialog", Map("bought_after", after));

        public static void TrackPlacementActivation(string placement, string offersSetId) => TrackPlacement(placement, offersSetId, "activated");

        public static void TrackPlacementIgnore(string placement, string offersSetId) => TrackPlacement(placement, offersSetId, "ignored");

        /// <summary>
        /// The outcome is a map here, not a text: placement: { set: { bought: offer } }, where an
        /// activation gives placement: { set: activated }.
        /// </summary>
        public static void TrackPlacementOfferBuy(string placement, string offersSetId, string offerId) =>
            TrackPlacement(placement, offersSetId, Map("bought", offerId));

        public static void TrackShopOpenEvent(string source)
        {
            // The collector has its own names for three of the sources, and any other passes
            // unchanged. The aggregator gets the untranslated source: game_screen_coins_button
            // stays so below but is upper_panel_on_level here.
            AnalyticsController.Instance.BiProvider?.SendCustomEvent("shop_opened", Map("location_from", source switch
            {
                "game_screen_coins_button" => "upper_panel_on_level",
                "final_screen_coins_button" => "upper_panel_on_final_screen",
                "main_screen_coins_button" => "upper_panel_on_main_screen",
                _ => source,
            }));
            Aggregator.TrackEvent("shop_open", new() { ["source"] = source, ["user_level"] = UserLevel, ["coins_balance"] = CoinsBalance });
        }

        public static void TrackPredictionTaken(AppScreenType appScreenType) =>
            Aggregator.TrackEvent("free_cookies", "taken", ScreenToAnalyticName(appScreenType));

        public static void TrackPredictionIgnore(AppScreenType appScreenType) =>
            Aggregator.TrackEvent("free_cookies", "ignored_in_shop", ScreenToAnalyticName(appScreenType));

        /// <summary>
        /// Every screen other than the game counts as main_menu.
        /// </summary>
        public static string ScreenToAnalyticName(AppScreenType appScreenType) =>
            appScreenType == AppScreenType.Game ? "game_screen" : "main_menu";

        public static void TrackClickOnShopButton() => Aggregator.TrackEvent("shop_click", "user_level", AnalyticsDataProvider.user_level);

        private static void TrackMonth(AnalyticsPurchasesHistory history)
        {
            // The window moves with the clock: 30 days back from this moment, not a calendar
            // month. A purchase dated exactly at its start is left out.
            DateTime begin = Host.Current.Clock.LocalNow.AddDays(-DaysToCheckPurchases);
            List<AnalyticsIapInfo> purchases = history.Purchases.FindAll(purchase => purchase.Date > begin);
            // The amounts are added first and ToCents is applied once to the sum, not to each
            // purchase.
            Aggregator.TrackProperty("nv_month_iap_revenue", purchases.Sum(static purchase => purchase.RevenueValue).ToCents());
            Aggregator.TrackProperty("nv_month_iap_count", purchases.Count);
        }

        private static void TrackIapEvent(string eventName, string itemId) =>
            Aggregator.TrackEvent(eventName, new() { ["item_id"] = itemId, ["user_level"] = UserLevel, ["coins_balance"] = CoinsBalance });

        /// <summary>
        /// The outcome is a text or a map, both of which providers accept as a nested value.
        /// </summary>
        private static void TrackPlacement(string placement, string offersSetId, object outcome) =>
            Aggregator.TrackEvent("placements", Map(placement, Map(offersSetId, outcome)));
    }
}
