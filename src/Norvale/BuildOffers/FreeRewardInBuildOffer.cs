/*
 * Lets a placement open the rewarded dialog when that dialog says it is available.
 */
using Norvale.Dialogs;
using Norvale.Dialogs.Reward;
using Norvale.GamePlacements;
using Norvale.Services.Ads;

namespace Norvale.BuildOffers;

public sealed class FreeRewardInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.ExitStoreFreeRewardDialog);

    public bool CanActivate(PlacementType placementType) => RewardedDialogController.IsDialogAvailable();

    /// <summary>
    /// The dialog runs under its own exit-store placement; the two names given by the caller are
    /// not used.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowRewardedDialog(Placement.RewardedDialogExitStore);
}
