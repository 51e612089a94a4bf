/*
 * Lets a placement open the rating dialog whenever the dialog's own check allows it, whatever the
 * placement type.
 */
using Norvale.Dialogs;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

public sealed class RateUsInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.RateUsDialog);

    public bool CanActivate(PlacementType placementType) => RateUsDialogController.IsDialogAvailable();

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowRateUsDialog();
}
