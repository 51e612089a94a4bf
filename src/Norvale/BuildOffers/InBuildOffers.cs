using QuenMark.Utils;

namespace Norvale.BuildOffers;

/// <summary>The dialogs of the game that count as offers.</summary>
public sealed class InBuildOffers : BaseSystem<InBuildOffers>
{
    // They keep no state, so every game can share them.
    private static readonly Dictionary<string, IInBuildOffer> Offers = new IInBuildOffer[]
    {
        new RateUsInBuildOffer(),
        new WelcomeGiftInBuildOffer(),
        new NoAdsPromoInBuildOffer(),
        new WheelOfFortuneInBuildOffer(),
        new SimpleEventsActiveRewardsDialogInBuildOffer(),
        new SimpleEventsFinishedRewardsDialogInBuildOffer(),
        new FreeRewardInBuildOffer(),
        new OfflineModeInBuildOffer(),
        new CurrentLongTermOfferInBuildOffer(),
    }.ToDictionary(static offer => offer.GetId());

    public IReadOnlyDictionary<string, IInBuildOffer> OffersMap => Offers;

    /// <summary>Whether a configured dialog is one of them. Any thread may ask.</summary>
    public static bool IsRegistered(string? dialogId) => dialogId is not null && Offers.ContainsKey(dialogId);
}
