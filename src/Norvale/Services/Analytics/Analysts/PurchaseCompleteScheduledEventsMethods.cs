/*
 * Sends the analytics reports for one purchase. Send reads the wanted groups from the info and
 * passes the purchase to the collector, to the revenue services and to the game's own figures. The
 * last group needs a known bundle and consists of the general purchase events and the offer
 * events, which are guarded separately.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;
using Norvale.Services.Segmentation;
using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>The reports about a purchase.</summary>
public static class PurchaseCompleteScheduledEventsMethods
{
    /// <summary>Sends only the reports that are wanted. If one fails, the others are still sent.</summary>
    public static void Send(ScheduledCompletePurchaseEventsInfo info)
    {
        if (info.EventsToSend.BiIapPurchaseCompletedEvent)
        {
            Guard.Run(info, static info => TrackBiIapPurchaseCompleted(info.StoreItemInfo, info.PurchasedProductInfo));
        }
        if (info.EventsToSend.AnalyticsCustomTrackIAPEvent)
        {
            AnalyticsController.Instance.TrackIAP(info.PurchasedProductInfo);
        }
        // Without a known bundle this group is skipped even if it is wanted, because its events
        // are built from the bundle.
        if (info is { EventsToSend.AnalyticsDefaultTrackIAPEvent: true, StoreItemInfo: { } bundle })
        {
            Guard.Run(bundle, TrackDefaultIapEvent);
            Guard.Run(bundle, TryTrackOfferPlacementEvents);
        }
    }

    /// <summary>
    /// Works without a bundle too: the product, currency and price come from the store's purchase,
    /// while a missing payment gives 0 and a missing bundle the location "unknown".
    /// </summary>
    public static void TrackBiIapPurchaseCompleted(StoreBundleItem? itemToProcess, StorePurchase purchasedProduct) =>
        AnalyticsController.Instance.BiProvider?.BiEvents?.SendIapPurchaseCompleted(
            KilnIAPStore.WithoutPrefix(purchasedProduct.ProductId),
            purchasedProduct.Receipt,
            purchasedProduct.Currency,
            (double)purchasedProduct.Price,
            itemToProcess?.DescriptionPayment?.CurrentPayment?.TryParseToDouble() ?? 0,
            0,
            itemToProcess?.PurchaseContextInfo.BiLocation ?? "unknown");

    /// <summary>
    /// The completion event goes out even when no price can be read. The price property and the
    /// segment's purchase need a parsed price.
    /// </summary>
    public static void TrackDefaultIapEvent(StoreBundleItem bundleItem)
    {
        AnalyticsHelper.Shop.TrackCompleteIapEvent(KilnIAPStore.WithoutPrefix(bundleItem.Id ?? ""));
        if (bundleItem.DescriptionPayment?.CurrentPayment is { } payment && payment.TryParseToDouble(out double price))
        {
            AnalyticsHelper.Shop.TrackIapProperty(price);
            Segment.Instance.OnPurchase(bundleItem, price);
        }
    }

    public static void TryTrackOfferPlacementEvents(StoreBundleItem bundleItem)
    {
        PurchaseContextInfo context = bundleItem.PurchaseContextInfo;
        if (!context.IsFromOffer || bundleItem.DescriptionPayment?.CurrentPayment is not { } payment)
        {
            return;
        }
        // The two checks are independent, so a purchase with both a sale place and a placement
        // sends both events.
        if (!string.IsNullOrEmpty(context.SaleOfferPlace))
        {
            AnalyticsController.Instance.TrackSaleOfferDialogBuy(bundleItem.Id ?? "", true, context.SaleOfferPlace);
        }
        if (!string.IsNullOrEmpty(context.Placement))
        {
            AnalyticsHelper.Shop.TrackPlacementOfferBuy(context.Placement, context.PlacementOfferId ?? "", KilnIAPStore.WithoutPrefix(payment.Id ?? ""));
        }
    }
}
