using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends entries of the shop by their <see cref="ShopItem"/>.</summary>
public sealed class ShopPool : BaseEntityPool<ShopPool, ShopItemPoolItemBase, ShopPoolSettings>;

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
