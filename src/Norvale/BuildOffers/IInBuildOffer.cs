using Norvale.Dialogs;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

/// <summary>A dialog of the game that a placement can open like an offer.</summary>
public interface IInBuildOffer
{
    string GetId();

    bool CanActivate(PlacementType placementType);

    /// <returns>Null when the dialog would not open.</returns>
    BaseDialogController? Activate(string placementName, string placementOfferId);
}
