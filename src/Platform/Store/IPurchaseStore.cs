namespace Platform.Store;

/// <summary>Where the player pays with money.</summary>
public interface IPurchaseStore
{
    /// <summary>Called again with more products when the game sells something new.</summary>
    void Initialize(IReadOnlyCollection<StoreProduct> products, IStoreListener listener);

    /// <summary>The listener is told the result.</summary>
    void InitiatePurchase(StoreProduct product);

    /// <summary>Ends a purchase that was left pending.</summary>
    void ConfirmPendingPurchase(StorePurchase purchase);

    /// <summary>Tells the listener again of all that the player has ever bought for good.</summary>
    /// <returns>Whether it could, and what went wrong, if anything.</returns>
    Task<(bool IsRestored, string Error)> RestorePurchases();
}
