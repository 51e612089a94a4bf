namespace Platform.Store;

/// <summary>Hears from the store, always in the game's own thread.</summary>
public interface IStoreListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(StoreFailureReason reason);

    /// <summary>Something was bought: now, or before the game ended without finishing it.</summary>
    PurchaseProcessingResult ProcessPurchase(StorePurchase purchase);

    /// <param name="product">Null when the store does not say.</param>
    void OnPurchaseFailed(StoreProduct? product, PurchaseFailureReason reason);
}
