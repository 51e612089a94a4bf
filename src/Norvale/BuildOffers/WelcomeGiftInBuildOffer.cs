/*
 * Lets a placement open the welcome gift dialog while the welcome gift module says it is
 * available, whatever the placement type.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

public sealed class WelcomeGiftInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.WelcomeGiftDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.WelcomeGift.IsDialogAvailable;

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowWelcomeGiftDialog();
}
