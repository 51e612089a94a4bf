using Norvale.RemoteConfig;
using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>Purchases that wait for the store's confirmation, by the number of their order.</summary>
public sealed class ScheduledPurchaseEventsData
{
    public Dictionary<string, ScheduledCompletePurchaseEventsInfo> CompletePurchaseEventMap = [];
}

/// <summary>A purchase, and which reports to send once the store has confirmed it.</summary>
/// <param name="StoreItemInfo">Null when nobody knows what was bought.</param>
public sealed record ScheduledCompletePurchaseEventsInfo(StoreBundleItem? StoreItemInfo, StorePurchase PurchasedProductInfo)
{
    public ScheduledCompletePurchaseEventsToSendInfo EventsToSend { get; init; } = new();
}

public sealed class ScheduledCompletePurchaseEventsToSendInfo
{
    /// <summary>The maker's own collector.</summary>
    public bool BiIapPurchaseCompletedEvent;

    /// <summary>The services that count revenue by themselves.</summary>
    public bool AnalyticsCustomTrackIAPEvent;

    /// <summary>The game's own figures, and the events made of them.</summary>
    public bool AnalyticsDefaultTrackIAPEvent;

    public bool IsNeedSendAnyEvent() => BiIapPurchaseCompletedEvent || AnalyticsCustomTrackIAPEvent || AnalyticsDefaultTrackIAPEvent;
}

/// <summary>Orders that the store has confirmed, but whose contents are not known yet.</summary>
public sealed class ConfirmedPurchasesData
{
    public HashSet<string> OrderIds = [];
}
