namespace Platform.Store;

/// <summary>Why there is no store. Member names are reported to analytics.</summary>
public enum StoreFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}
