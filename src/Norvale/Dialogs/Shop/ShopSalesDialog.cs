/*
 * Puts a ShopSalesItem into the dialog for offer sets, under the key of a custom sale.
 */
namespace Norvale.Dialogs;

/// <summary>A whole set for one price.</summary>
public sealed class ShopSalesDialog() : PlacementOffersSetDialogController(new ShopSalesItem())
{
    public override bool CanBeShowedMultipleTimes => false;

    public override string AlternativeDialogNameForAnalytic => "SaleOffer";

    public override object GetKey() => DialogType.CustomSale;
}
