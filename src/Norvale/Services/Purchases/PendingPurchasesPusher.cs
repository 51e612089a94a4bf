using Norvale.RemoteConfig;
using Platform.Store;

namespace Norvale.Services.Purchases;

/// <summary>
/// Keeps purchases that no bundle of the configuration explains. The next configuration may know more, so each update
/// tries to confirm them.
/// </summary>
public sealed class PendingPurchasesPusher(Action<StorePurchase> confirmPendingPurchase)
{
    private readonly List<StorePurchase> _pendingPurchases = [];

    public void ProcessPendingPurchaseProductsList(bool isProcessed, StorePurchase purchase)
    {
        _pendingPurchases.RemoveAll(other => other.TransactionId == purchase.TransactionId);
        GameSettings.OnUpdate -= ConfirmPendingPurchaseProducts;
        if (!isProcessed)
        {
            _pendingPurchases.Add(purchase);
        }
        if (_pendingPurchases.Count > 0)
        {
            GameSettings.OnUpdate += ConfirmPendingPurchaseProducts;
        }
    }

    /// <summary>Those that are confirmed leave the list meanwhile.</summary>
    private void ConfirmPendingPurchaseProducts() => Array.ForEach([.. _pendingPurchases], confirmPendingPurchase);
}
