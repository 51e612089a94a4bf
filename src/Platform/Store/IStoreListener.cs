namespace Platform.Store;

/// <summary>Called by the store, always on the game's own thread.</summary>
public interface IStoreListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(StoreFailureReason reason);

    /// <summary>Something was bought, now or in an earlier run that did not finish it.</summary>
    PurchaseProcessingResult ProcessPurchase(StorePurchase purchase);

    /// <param name="product">Null when the store does not say.</param>
    void OnPurchaseFailed(StoreProduct? product, PurchaseFailureReason reason);
}
