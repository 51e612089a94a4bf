/*
 * Lets a placement open the no-ads promo while the module reports it available, and tells the
 * dialog which placement and offer led to it.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

public sealed class NoAdsPromoInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.NoAdsPromoDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.NoAdsPromo.IsDialogAvailable;

    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowNoAdsPromoDialog(placementName, placementOfferId);
}
