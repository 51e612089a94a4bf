namespace Norvale.Services.Analytics;

/// <summary>Purchases that wait for the store's confirmation, by the number of their order.</summary>
public sealed class ScheduledPurchaseEventsData
{
    public Dictionary<string, ScheduledCompletePurchaseEventsInfo> CompletePurchaseEventMap = [];
}
