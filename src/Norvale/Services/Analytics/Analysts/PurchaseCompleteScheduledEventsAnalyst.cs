using Kiln;
using Quenmark.BiAnalytics;
using Quenmark.DataServices;

namespace Norvale.Services.Analytics;

/// <summary>
/// Reports a purchase when two things are known: what it was, and that the store has confirmed it. They may come in any order
/// and in different runs of the game. No failure may leave this class: the player has paid.
/// </summary>
public sealed class PurchaseCompleteScheduledEventsAnalyst(IDataService dataService)
{
    private const string ScheduledPurchaseCompleteEventsKey = "_AnalyticsScheduledPurchaseCompleteEvents";
    private const string ConfirmedPurchaseOrderIdsKey = "_AnalyticsConfirmedPurchaseOrderIds";

    private ConfirmedPurchasesData ConfirmedPurchases => field ??= dataService.GetObject(ConfirmedPurchaseOrderIdsKey, new ConfirmedPurchasesData())!;

    private ScheduledPurchaseEventsData ScheduledPurchaseEventsData =>
        field ??= dataService.GetObject(ScheduledPurchaseCompleteEventsKey, new ScheduledPurchaseEventsData())!;

    public void RegisterScheduledPurchaseCompleteEventsInfo(ScheduledCompletePurchaseEventsInfo eventsInfo) => Register(
        BiEvents.ParseReceipt(eventsInfo.PurchasedProductInfo.Receipt),
        orderId => ScheduledPurchaseEventsData.CompletePurchaseEventMap[orderId] = eventsInfo);

    public void RegisterConfirmedPurchase(string orderId) => Register(orderId, orderId => ConfirmedPurchases.OrderIds.Add(orderId));

    private void CleanSentOrderIdInfo(string orderId)
    {
        ConfirmedPurchases.OrderIds.Remove(orderId);
        ScheduledPurchaseEventsData.CompletePurchaseEventMap.Remove(orderId);
    }

    private void Register(string orderId, Action<string> keep)
    {
        if (orderId.Length == 0)
        {
            return;
        }
        try
        {
            keep(orderId);
            if (!ConfirmedPurchases.OrderIds.Contains(orderId)
                || !ScheduledPurchaseEventsData.CompletePurchaseEventMap.TryGetValue(orderId, out ScheduledCompletePurchaseEventsInfo? eventsInfo))
            {
                return;
            }
            // First of all: a report that fails must not come again at every start.
            CleanSentOrderIdInfo(orderId);
            PurchaseCompleteScheduledEventsMethods.Send(eventsInfo);
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
        }
        finally
        {
            dataService.SetObject(ConfirmedPurchaseOrderIdsKey, ConfirmedPurchases);
            dataService.SetObject(ScheduledPurchaseCompleteEventsKey, ScheduledPurchaseEventsData);
        }
    }
}
