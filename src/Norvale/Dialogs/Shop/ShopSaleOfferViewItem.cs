using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>The running sale, in the list of the shop.</summary>
public sealed class ShopSaleOfferViewItem : LargeOfferViewItem
{
    private OfferTimer? _timer;

    public override object GetKey() => ShopItem.ShopSalesItem;

    protected override Node MakeContent(SaleOffer offer)
    {
        var card = (OfferCard)base.MakeContent(offer);
        card.Note.Add(_timer = OfferTimer.Small());
        _timer.Face.Art = Find(ViewElementKeys.ShopTimer)?.Icon?.Value ?? _timer.Face.Art;
        _timer.Play();
        return card;
    }

    protected override void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback)
    {
        product.PurchaseContextInfo.SetSaleOffer("shop");
        base.BuyProduct(product, purchasesCallback);
    }

    protected override void OnBought(SaleOffersSet set, SaleOffer offer, Tween? rewardAnimation)
    {
        _timer?.Stop();
        base.OnBought(set, offer, rewardAnimation);
    }
}
