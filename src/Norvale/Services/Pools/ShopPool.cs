using Kiln;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends entries of the shop by their <see cref="ShopItem"/>.</summary>
public sealed class ShopPool : BaseEntityPool<ShopPool, ShopItemPoolItemBase, ShopPoolSettings>
{
    /// <summary>
    /// Null when the bundle cannot show as such an entry, or fails to: then it is left out with a line in the log, and takes
    /// none of the others with it.
    /// </summary>
    public T? GetFilled<T>(StoreBundleItem bundle, ShopItem kind, Node parent, Action<T> fill) where T : ShopItemPoolItemBase
    {
        ShopItemPoolItemBase? item = GetPoolItem(kind, parent);
        try
        {
            if (item is T view)
            {
                fill(view);
                return view;
            }
            Host.Current.Log.Write($"The bundle {bundle.Id} cannot show as {kind} here.", LogKind.Warning);
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
        }
        if (item is not null)
        {
            ReleasePoolItem(item);
        }
        return null;
    }
}

public sealed class ShopPoolSettings : BasePoolSettings
{
    public ShopPoolSettings() => Items =
    [
        static () => new ShopSaleOfferViewItem(),
        static () => new DisableAdsOfferViewItem(),
        static () => new SmallOfferViewItem(),
        static () => new LargeOfferViewItem(),
        static () => new PlacementOffersSetView(),
        static () => new ShopOffersButtonItem(),
    ];

    public override bool AssetFilter(BasePoolItem asset) => asset is ShopItemPoolItemBase;
}
