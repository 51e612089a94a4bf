namespace Norvale.RemoteConfig;

/// <summary>Where a purchase began. The purchase fills it in.</summary>
public sealed class PurchaseContextInfo
{
    public bool IsFromOffer;

    public string? Placement;

    public string? SaleOfferPlace;

    public string? PlacementOfferId;

    public string? BiLocation;

    public string? Source;

    /// <summary>It began at a sale.</summary>
    public void SetSaleOffer(string place) =>
        (IsFromOffer, BiLocation, Source, SaleOfferPlace) = (true, "sale_offer_dialog", "sale_offer", place);

    public void Reset()
    {
        IsFromOffer = false;
        Placement = SaleOfferPlace = PlacementOfferId = BiLocation = Source = null;
    }
}
