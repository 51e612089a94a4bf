/*
 * Ranks the rewards for MakeCard: the main one 0, NoAds 2 unless it is the main one, the others 1;
 * OrderBy keeps equal ranks in their given order.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>A main reward and what comes with it.</summary>
public class LargeOfferViewItem : OfferViewItem
{
    public override object GetKey() => ShopItem.LargeOfferItem;

    protected override Node MakeContent(SaleOffer offer) => MakeCard(offer.Containers.OrderBy(item =>
        item.Type == SingleRewardPlayerItem ? 0 : item.Type == PlayerItem.NoAds ? 2 : 1));
}
