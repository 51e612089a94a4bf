/*
 * Adds a small timer to the large offer card for the shop's list. MakeContent puts a new timer on
 * each card it builds and starts it, and OnBought stops it before the base class deals with the
 * purchase.
 */
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>The running sale, in the list of the shop.</summary>
public sealed class ShopSaleOfferViewItem : LargeOfferViewItem
{
    private OfferTimer? _timer;

    protected override string SaleOfferPlace => "shop";

    public override object GetKey() => ShopItem.ShopSalesItem;

    protected override Node MakeContent(SaleOffer offer)
    {
        var card = (OfferCard)base.MakeContent(offer);
        card.Note.Add(_timer = OfferTimer.Small());
        _timer.Face.Art = Find(ViewElementKeys.ShopTimer)?.Icon?.Value ?? _timer.Face.Art;
        _timer.Play();
        return card;
    }

    protected override void OnBought(SaleOffersSet set, SaleOffer offer, Tween? rewardAnimation)
    {
        _timer?.Stop();
        base.OnBought(set, offer, rewardAnimation);
    }
}
