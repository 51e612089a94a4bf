/*
 * Offers the running long-term sale as a placement dialog, reading the sale anew from the settings
 * at each call.
 */
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;

namespace Norvale.BuildOffers;

/// <summary>Brings the long-term offer that is running back to mind.</summary>
public sealed class CurrentLongTermOfferInBuildOffer : IInBuildOffer
{
    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    public string GetId() => nameof(BuildOfferType.CurrentLongTermOfferDialog);

    public bool CanActivate(PlacementType placementType) => Offers.OfferSaleIsActive;

    /// <summary>
    /// Ask CanActivate first: the sale dialog is handed CurrentActivatedOffer, which is taken to be
    /// present while a sale is active.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowPlacementSaleDialog(Offers.CurrentActivatedOffer!, placementName, placementOfferId);
}
