/*
 * Lets a placement open the wheel while its mechanic is active, and tells the wheel's module that
 * it was shown this way.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

/// <summary>Calls the player to the wheel once its free spins have come back.</summary>
public sealed class WheelOfFortuneInBuildOffer : IInBuildOffer
{
    private static WheelOfFortuneLogicModule Wheel => GameLogic.Instance.WheelOfFortune;

    public string GetId() => nameof(BuildOfferType.WheelOfFortuneDialog);

    public bool CanActivate(PlacementType placementType) => Wheel.IsMechanicActive;

    public BaseDialogController? Activate(string placementName, string placementOfferId)
    {
        // Comes before the opening, so the mark is set whether or not a dialog is returned.
        Wheel.MarkThatDialogShowedOnPlacementsAfterSpinsRecovery();
        return DialogsManager.Instance.ShowWheelOfFortuneDialog();
    }
}
