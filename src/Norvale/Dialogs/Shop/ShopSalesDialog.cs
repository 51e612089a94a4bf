using Norvale.Dialogs.Offers;

namespace Norvale.Dialogs.Shop;

/// <summary>A whole set for one price.</summary>
public sealed class ShopSalesDialog() : PlacementOffersSetDialogController(new ShopSalesItem())
{
    public override bool CanBeShowedMultipleTimes => false;

    public override string AlternativeDialogNameForAnalytic => "SaleOffer";

    public override object GetKey() => DialogType.CustomSale;
}
