/*
 * Wraps the game's own dialogs so that a placement can treat them like offers. InBuildOffers holds
 * one instance of each class under its GetId; a caller asks CanActivate and then Activate, which
 * hands over to DialogsManager or the event module. The classes store nothing and look up the
 * game's singletons at each call, so their answers follow the current game state and one instance
 * can be shared.
 */
using Norvale.Dialogs;
using Norvale.Dialogs.Reward;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;

namespace Norvale.BuildOffers;

/// <summary>A dialog of the game that a placement can open like an offer.</summary>
public interface IInBuildOffer
{
    /// <summary>
    /// Serves as the key in InBuildOffers, so it must be unique: ToDictionary throws on a second
    /// offer with the same id. The classes here take it from a BuildOfferType member, and renaming
    /// that member changes the id configuration has to use.
    /// </summary>
    string GetId();

    /// <summary>
    /// Only asks and opens nothing. Among these offers just the offline dialog looks at
    /// placementType.
    /// </summary>
    bool CanActivate(PlacementType placementType);

    /// <returns>Null when the dialog would not open.</returns>
    BaseDialogController? Activate(string placementName, string placementOfferId);
}

/// <summary>
/// Leaves the decision to the dialog's own availability check and passes no placement names on.
/// </summary>
public sealed class RateUsInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.RateUsDialog);

    public bool CanActivate(PlacementType placementType) => RateUsDialogController.IsDialogAvailable();

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowRateUsDialog();
}

/// <summary>
/// Availability belongs to the welcome gift module; this class only joins it to the dialog.
/// </summary>
public sealed class WelcomeGiftInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.WelcomeGiftDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.WelcomeGift.IsDialogAvailable;

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowWelcomeGiftDialog();
}

/// <summary>
/// Pairs the no-ads module's availability with its promo dialog.
/// </summary>
public sealed class NoAdsPromoInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.NoAdsPromoDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.NoAdsPromo.IsDialogAvailable;

    /// <summary>
    /// Passes both placement names on, so the dialog knows which placement opened it.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowNoAdsPromoDialog(placementName, placementOfferId);
}

/// <summary>Calls the player to the wheel once its free spins have come back.</summary>
public sealed class WheelOfFortuneInBuildOffer : IInBuildOffer
{
    private static WheelOfFortuneLogicModule Wheel => GameLogic.Instance.WheelOfFortune;

    public string GetId() => nameof(BuildOfferType.WheelOfFortuneDialog);

    public bool CanActivate(PlacementType placementType) => Wheel.IsMechanicActive;

    public BaseDialogController? Activate(string placementName, string placementOfferId)
    {
        // Only an opening through a placement passes here, so this is where the module learns of
        // it. The mark is set before the dialog is asked for, and so stands even if null comes
        // back.
        Wheel.MarkThatDialogShowedOnPlacementsAfterSpinsRecovery();
        return DialogsManager.Instance.ShowWheelOfFortuneDialog();
    }
}

/// <summary>Shows what the running event has to give.</summary>
public sealed class SimpleEventsActiveRewardsDialogInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.SimpleEventsActiveRewardsDialog);

    public bool CanActivate(PlacementType placementType) => GameLogic.Instance.SimpleEvents.Info.IsEventActive;

    /// <summary>
    /// Passes null where the finished-rewards offer below passes the data of a particular event.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        GameLogic.Instance.SimpleEvents.ShowEventRewardsDialog("auto", null);
}

/// <summary>Gives what an event still owes the player, when the next one has taken its button.</summary>
public sealed class SimpleEventsFinishedRewardsDialogInBuildOffer : IInBuildOffer
{
    private static SimpleEventsLogicModule Events => GameLogic.Instance.SimpleEvents;

    public string GetId() => nameof(BuildOfferType.SimpleEventsFinishedRewardsDialog);

    /// <summary>
    /// Needs two things at once, as the property's name tells: a reward unlocked but not awarded in
    /// the finished event, and a new event already started.
    /// </summary>
    public bool CanActivate(PlacementType placementType) => Events.Info.AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent;

    /// <summary>
    /// Names the finished event's data explicitly, because by now another event is the running one.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        Events.ShowEventRewardsDialog("auto", Events.Info.FinishedEventData);
}

/// <summary>
/// Opens the rewarded dialog under the id ExitStoreFreeRewardDialog.
/// </summary>
public sealed class FreeRewardInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.ExitStoreFreeRewardDialog);

    public bool CanActivate(PlacementType placementType) => RewardedDialogController.IsDialogAvailable();

    /// <summary>
    /// Uses the fixed exit-store placement, whatever placement name the caller hands in.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowRewardedDialog(Placement.RewardedDialogExitStore);
}

/// <summary>
/// The placement matters here: the dialog may be available at one type of placement and not at
/// another.
/// </summary>
public sealed class OfflineModeInBuildOffer : IInBuildOffer
{
    public string GetId() => nameof(BuildOfferType.OfflineModeDialog);

    public bool CanActivate(PlacementType placementType) => OfflineModeDialogController.IsDialogAvailable(placementType);

    public BaseDialogController? Activate(string placementName, string placementOfferId) => DialogsManager.Instance.ShowOfflineModeDialog();
}

/// <summary>Brings the long-term offer that is running back to mind.</summary>
public sealed class CurrentLongTermOfferInBuildOffer : IInBuildOffer
{
    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    public string GetId() => nameof(BuildOfferType.CurrentLongTermOfferDialog);

    public bool CanActivate(PlacementType placementType) => Offers.OfferSaleIsActive;

    /// <summary>
    /// Relies on CanActivate having said yes, since the offer is passed on as not null.
    /// </summary>
    public BaseDialogController? Activate(string placementName, string placementOfferId) =>
        DialogsManager.Instance.ShowPlacementSaleDialog(Offers.CurrentActivatedOffer!, placementName, placementOfferId);
}
