using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Purchases;

/// <summary>The purchase store.</summary>
public sealed class PurchasesController : BaseSystem<PurchasesController>
{
    private static readonly HostLocal<bool> Purchased = new();

    /// <summary>Something was bought since the shop was last opened.</summary>
    public static bool IsPurchased
    {
        get => Purchased.Value;
        set => Purchased.Value = value;
    }

    /// <summary>What the store sells, by product id.</summary>
    public Dictionary<string, StoreItem> StoreItems { get; } = [];
}
