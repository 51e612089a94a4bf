using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;
using QuenMark.Utils.Pool;

namespace Norvale.Dialogs;

/// <summary>An entry of the shop, or of an offer's dialog. Its key is a <see cref="ShopItem"/>.</summary>
public abstract class ShopItemPoolItemBase : BasePoolItem
{
    public StoreBundleItem? StoreBundleItem { get; protected set; }

    public override void InitializePoolItem()
    {
    }

    /// <summary>What was bought has faded and closed its gap; the next one begins as if nothing had happened.</summary>
    public override void ReleasePoolItem()
    {
        this.KillTweens();
        Alpha = 1;
    }

    public virtual void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback) =>
        StoreBundleItem = storeBundleItem;

    public virtual void UpdateLanguage()
    {
    }

    public virtual void UpdatePrices()
    {
    }

    /// <summary>Where a bought item begins its flight, in the world.</summary>
    public virtual Vector2 GetPlayerItemPosition(PlayerItem item) => Vector2.Zero;

    /// <summary>Makes the entry as large as what it shows.</summary>
    protected void TakeSizeOf(Node content) => Size = PreferredSize = content.Size;
}
