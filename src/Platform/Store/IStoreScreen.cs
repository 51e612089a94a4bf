namespace Platform.Store;

/// <summary>Where the player sees <see cref="LocalPurchaseStore"/>.</summary>
public interface IStoreScreen
{
    /// <summary>Null when the player agrees.</summary>
    Task<PurchaseFailureReason?> Ask(StoreProduct product);
}
