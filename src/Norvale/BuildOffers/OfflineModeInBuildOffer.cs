/*
 * Lets a placement open the offline dialog; the dialog's own check decides, and it takes the
 * placement type into account.
 */
using Norvale.Dialogs;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

public sealed class OfflineModeInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.OfflineModeDialog);

    public bool CanActivate(PlacementType placementType) => OfflineModeDialogController.IsDialogAvailable(placementType);

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowOfflineModeDialog();
}
