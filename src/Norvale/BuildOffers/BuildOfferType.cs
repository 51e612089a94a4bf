namespace Norvale.BuildOffers;

/// <summary>Dialogs of the game that placements can open like an offer. Configuration knows them by name.</summary>
public enum BuildOfferType
{
    None = 0,
    ExitStoreFreeRewardDialog = 2,
    UpdateDialog = 3,
    CurrentLongTermOfferDialog = 4,
    RateUsDialog = 6,
    RewardDialog = 7,
    SaveEnableDialog = 8,
    WelcomeGiftDialog = 9,
    NoAdsPromoDialog = 10,
    WheelOfFortuneDialog = 11,
    SimpleEventsActiveRewardsDialog = 12,
    SimpleEventsFinishedRewardsDialog = 13,
    OfflineModeDialog = 14,
}
