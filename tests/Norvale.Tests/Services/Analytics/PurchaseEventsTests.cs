/*
 * Follows a purchase from its two halves, the details from the shop and the store's confirmation,
 * to the events and player attributes made of it. Register hands in one half at a time, and the
 * halves meet by order id, even when the program ends between them. The other tests cover the sums
 * of money kept for segmentation and receipts that hold no order id.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Platform.Store;
using Quenmark.BiAnalytics;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Tests;

public sealed class PurchaseEventsTests
{
    /// <summary>
    /// The halves can come in either order, so both are run.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APurchaseIsReportedOnceWhenItIsKnownAndConfirmed(bool isConfirmedFirst)
    {
        Reports reports = new();
        reports.Host.Preferences.SetText("_CoinsCountPropertyName", "5");
        Register(reports, isConfirmedFirst);
        Assert.Empty(reports.Take());
        // The first half has to be stored, as the game that took it is gone when the second
        // arrives.
        reports = reports.Restart(TimeSpan.FromHours(1));
        Register(reports, !isConfirmedFirst);
        string[] told = reports.Take();
        // The price in dollars is read from the text "2,5 $", comma included, while the price in
        // currency comes from the store purchase.
        Assert.Equal(
            "iap_purchase_completed {product_id: coins, order_id: order, currency: EUR, price_in_currency: 1.99, price_in_usd: 2.5, discount: 0, location: shop}",
            told[0]);
        Assert.StartsWith("com.quenmark.norvale.coins ", told[1]);
        Assert.StartsWith("iap_complete {item_id: coins_small, ", told[2]);
        Assert.Contains("total_revenue {value: 2.5, currency: USD}", told);
        // These two come from the offer details in the bundle; Placement and PlacementOfferId
        // become the keys Start and set.
        Assert.Equal(
            ["sale_offer_dialog_buy {offer_id: coins_small, is_successful: True, place: shop}", "placements {Start: {set: {bought: coins}}}"], told[^2..]);
        Assert.Equal(2.5, Segment.Instance.Get<DoubleDateAttributeArray>(AttributeNames.IapMax).GetValue());
        // One half given again for a finished order brings no report by itself.
        Register(reports, isConfirmedFirst);
        Assert.Empty(reports.Take());
        // Disposed by hand, since a using variable could not be assigned the restarted game.
        reports.Dispose();
    }

    [Fact]
    public void WhatWasPaidIsKnownToTheCent()
    {
        HeadlessHost host = new();
        host.Preferences.SetText("_CoinsCountPropertyName", "5");
        host.Preferences.SetText("attribute_key_iap.allrevenue_value", "4.98999977111816"); // what earlier versions made of 4.99
        host.Preferences.SetText("attribute_key_iap.revenue_value", "[4.989999771118164]");
        using Reports reports = new(host);
        // The stored sums lie just below 4.99, so these conditions hold only when the amounts are
        // brought back to whole cents. They are put in the preferences before the segment is set
        // up.
        Assert.True(Segment.Instance.ExecuteCondition("[Iap.AllRevenue] >= 4.99 && [Iap.Revenue] >= 4.99"));
        StoreBundleItem bundle = new() { DescriptionPayment = new() { CurrentPayment = new() { Price = "0.99 $" } } };
        for (int i = 0; i < 3; i++)
        {
            PurchaseCompleteScheduledEventsMethods.TrackDefaultIapEvent(bundle);
        }
        // 4.99 + 3 × 0.99 = 7.96. The comparison is exact, so the sum must not drift as amounts
        // are added.
        Assert.True(Segment.Instance.ExecuteCondition("[Iap.AllRevenue] == 7.96 && [Iap.Revenue] == 7.96 && [Iap.Maximum] >= 0.99"));
        // The properties count the three new purchases alone, 3 × 0.99 = 2.97; the total and the
        // month reach it once each.
        Assert.Equal(2, reports.Take().Count(static line => line is "nv_total_iap_revenue 2.97" or "nv_month_iap_revenue 2.97"));
    }

    /// <summary>
    /// Missing text, text that is not JSON and a payload that is no text all give an empty order id
    /// instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("practice")]
    [InlineData("{\"Payload\":5}")]
    [InlineData("{\"Payload\":null}")]
    public void AReceiptOfAnotherKindNamesNoOrder(string? receipt) => Assert.Equal("", BiEvents.ParseReceipt(receipt));

    private static void Register(Reports reports, bool isConfirmation)
    {
        PurchaseCompleteScheduledEventsAnalyst analyst = reports.Controller.PurchaseCompleteScheduledEventsAnalyst;
        if (isConfirmation)
        {
            // Must be the same id as in the receipt below, or the halves would not find each
            // other.
            analyst.RegisterConfirmedPurchase("order");
            return;
        }
        // The order id lies three layers deep: the receipt holds Payload as text, that holds json
        // as text, and that holds orderId.
        string receipt = JsonConvert.SerializeObject(
            new { Payload = JsonConvert.SerializeObject(new { json = JsonConvert.SerializeObject(new { orderId = "order" }) }) });
        StoreBundleItem bundle = new()
        {
            Id = "coins_small",
            DescriptionPayment = new() { CurrentPayment = new() { Id = "com.quenmark.norvale.coins", Price = "2,5 $" } },
            PurchaseContextInfo = new() { IsFromOffer = true, SaleOfferPlace = "Shop", BiLocation = "shop", Placement = "Start", PlacementOfferId = "set" },
        };
        analyst.RegisterScheduledPurchaseCompleteEventsInfo(new(bundle, new StorePurchase("com.quenmark.norvale.coins", 1.99m, "EUR", receipt))
        {
            EventsToSend = { BiIapPurchaseCompletedEvent = true, AnalyticsCustomTrackIAPEvent = true, AnalyticsDefaultTrackIAPEvent = true },
        });
    }
}
