using Platform.Store;

namespace Norvale.Services.Purchases;

/// <summary>One product of the store.</summary>
public sealed class StoreItem(ProductType productType)
{
    /// <summary>As the store writes it for this player; null until it has answered, now or in an earlier run.</summary>
    public string? Price { get; set; }

    public ProductType ProductType => productType;
}
