using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;

namespace Norvale.BuildOffers;

/// <summary>Gives what an event still owes the player, when the next one has taken its button.</summary>
public sealed class SimpleEventsFinishedRewardsDialogInBuildOffer : IInBuildOffer
{
    private static SimpleEventsLogicModule Events => GameLogic.Instance.SimpleEvents;

    public string GetId() => nameof(BuildOfferType.SimpleEventsFinishedRewardsDialog);

    public bool CanActivate(PlacementType placementType) => Events.Info.AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent;

    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        Events.ShowEventRewardsDialog("auto", Events.Info.FinishedEventData);
}
