using QuenMark.Utils;

namespace Norvale.BuildOffers;

/// <summary>The dialogs of the game that count as offers.</summary>
public sealed class InBuildOffers : BaseSystem<InBuildOffers>
{
    private static readonly HashSet<string> Registered =
    [
        nameof(BuildOfferType.RateUsDialog),
        nameof(BuildOfferType.WelcomeGiftDialog),
        nameof(BuildOfferType.NoAdsPromoDialog),
        nameof(BuildOfferType.WheelOfFortuneDialog),
        nameof(BuildOfferType.ExitStoreFreeRewardDialog),
        nameof(BuildOfferType.SimpleEventsActiveRewardsDialog),
        nameof(BuildOfferType.SimpleEventsFinishedRewardsDialog),
        nameof(BuildOfferType.OfflineModeDialog),
        nameof(BuildOfferType.CurrentLongTermOfferDialog),
    ];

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
    public static bool IsRegistered(string? dialogId) => dialogId is not null && Registered.Contains(dialogId);
}
