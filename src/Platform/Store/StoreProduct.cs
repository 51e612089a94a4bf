namespace Platform.Store;

/// <summary>Something that the store sells.</summary>
/// <param name="Id">What the store calls it.</param>
/// <param name="Type">Whether it can be bought again.</param>
public sealed record StoreProduct(string Id, ProductType Type)
{
    /// <summary>As the store writes it for this player; empty when it says nothing.</summary>
    public string LocalizedPrice { get; init; } = "";

    /// <summary>In the player's currency.</summary>
    public decimal Price { get; init; }

    /// <summary>Its ISO 4217 code.</summary>
    public string Currency { get; init; } = "";

    public bool IsAvailable { get; init; } = true;
}
