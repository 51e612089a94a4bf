/*
 * Builds the card of a whole sale: no-ads comes first, coins second, and other items keep the
 * order they have in the offer.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>A whole sale as one offer, in its dialog.</summary>
public sealed class SaleOfferViewItem : OfferViewItem
{
    protected override string SaleOfferPlace => CurrentScreenPlace;

    public override object GetKey() => ShopItem.ShopSalesItem;

    protected override Node MakeContent(SaleOffer offer) => MakeCard(offer.Containers.OrderBy(static item =>
        item.Type switch { PlayerItem.NoAds => 0, PlayerItem.Coins => 1, _ => 2 }));
}
