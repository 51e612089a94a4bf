using Norvale.RemoteConfig;
using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>A purchase, and which reports to send once the store has confirmed it.</summary>
/// <param name="StoreItemInfo">Null when nobody knows what was bought.</param>
public sealed record ScheduledCompletePurchaseEventsInfo(StoreBundleItem? StoreItemInfo, StorePurchase PurchasedProductInfo)
{
    public ScheduledCompletePurchaseEventsToSendInfo EventsToSend { get; init; } = new();
}
