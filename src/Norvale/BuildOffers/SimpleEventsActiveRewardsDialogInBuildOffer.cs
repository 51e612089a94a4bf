/*
 * Lets a placement open the rewards dialog of the simple events while an event is active.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

/// <summary>Shows what the running event has to give.</summary>
public sealed class SimpleEventsActiveRewardsDialogInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.SimpleEventsActiveRewardsDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.SimpleEvents.Info.IsEventActive;

    /// <summary>
    /// Null for the event data, in contrast to the offer for a finished event, which names its
    /// data.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        GameLogic.Instance.SimpleEvents.ShowEventRewardsDialog("auto", null);
}
