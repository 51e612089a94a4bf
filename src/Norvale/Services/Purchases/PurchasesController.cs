using QuenMark.Utils;

namespace Norvale.Services.Purchases;

/// <summary>The purchase store.</summary>
public sealed class PurchasesController : BaseSystem<PurchasesController>
{
    /// <summary>What the store sells, by product id.</summary>
    public Dictionary<string, StoreItem> StoreItems { get; } = [];
}
