namespace Platform.Store;

/// <summary>A purchase as the store confirms it.</summary>
/// <param name="Price">In the player's currency.</param>
/// <param name="Currency">Its ISO 4217 code.</param>
/// <param name="Receipt">The store's proof, empty when it gives none.</param>
public sealed record StorePurchase(string ProductId, decimal Price, string Currency, string Receipt)
{
    public ProductType Type { get; init; }

    /// <summary>The same for both reports of one purchase.</summary>
    public string TransactionId { get; init; } = "";
}
