namespace Norvale.Services.Purchases;

/// <summary>One product of the store.</summary>
public sealed class StoreItem
{
    /// <summary>As the store writes it for this player; null until it has answered.</summary>
    public string? Price { get; set; }
}
