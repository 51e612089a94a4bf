/*
 * Configures the shop's pool with factories for its entries and a filter for their common base
 * type.
 */
using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class ShopPoolSettings : BasePoolSettings
{
    /// <summary>
    /// These are factories, so no entry is built until one is called.
    /// </summary>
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
