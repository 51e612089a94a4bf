namespace Norvale.Dialogs;

/// <summary>How the shop shows a bundle. Configuration knows these by name.</summary>
public enum ShopItem
{
    None = 0,
    ShopSalesItem = 1,
    ShopDisableAdsItem = 2,
    SmallOfferItem = 3,
    LargeOfferItem = 4,
    OffersSet = 5,
    ShopOffersButton = 6,
}
