/*
 * Shows a whole set as one SaleOfferViewItem below a head. CreateOffers passes the set itself as
 * the bundle, so there is one price and one purchase, and price updates, flight positions and
 * release are handed on to that view.
 */
using System.Numerics;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>A set that is sold as one.</summary>
public sealed class ShopSalesItem : PlacementOffersSetView
{
    private readonly SaleOfferViewItem _saleView;

    public ShopSalesItem() : this(new SaleOfferViewItem())
    {
    }

    private ShopSalesItem(SaleOfferViewItem saleView) : base(new OffersSetHead(), saleView)
    {
        // The view is kept for the life of this item, so one subscription in the constructor is
        // enough.
        _saleView = saleView;
        _saleView.OnAfterAwardingCallback += OnOfferSuccessPurchase;
    }

    public override object GetKey() => ShopItem.ShopSalesItem;

    public override void UpdatePrices() => _saleView.UpdatePrices();

    public override Vector2 GetPlayerItemPosition(PlayerItem item) => _saleView.GetPlayerItemPosition(item);

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        _saleView.ReleasePoolItem();
    }

    protected override void CreateOffers(SaleOffersSet saleSet, PurchasesCallback purchasesCallback, string activatedFromPlacement, string placementOfferId)
    {
        _saleView.Initialize(saleSet, activatedFromPlacement, placementOfferId);
        _saleView.ReInit(saleSet, ShopItemType.ShopDialog, purchasesCallback);
    }
}
