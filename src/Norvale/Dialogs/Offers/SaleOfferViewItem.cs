using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>A whole sale as one offer, in its dialog.</summary>
public sealed class SaleOfferViewItem : OfferViewItem
{
    public override object GetKey() => ShopItem.ShopSalesItem;

    protected override Node MakeContent(SaleOffer offer) => MakeCard(offer.Containers.OrderBy(static item =>
        item.Type switch { PlayerItem.NoAds => 0, PlayerItem.Coins => 1, _ => 2 }));

    protected override void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback)
    {
        product.PurchaseContextInfo.SetSaleOffer($"{ScreensRouter.Instance.CurrentGameState}screen".ToLowerInvariant());
        base.BuyProduct(product, purchasesCallback);
    }
}
