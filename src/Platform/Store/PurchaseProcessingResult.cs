namespace Platform.Store;

public enum PurchaseProcessingResult
{
    /// <summary>The player has what was bought. The store can forget the purchase.</summary>
    Complete = 0,

    /// <summary>The store keeps the purchase until it is confirmed, and tells of it again at the next start.</summary>
    Pending = 1,
}
