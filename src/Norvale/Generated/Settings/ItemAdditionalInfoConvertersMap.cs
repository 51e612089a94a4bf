/*
 * Holds one shared converter instance for each pairing of an item type with the extra info derived
 * from it, so callers pick a static field instead of constructing converters. Two fields are typed
 * by StoreContainer and the info alone. The other three also name a settings class, because the
 * pairing of StoreContainer with RewardIconInfo has a different converter under each of those
 * settings.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public static class ItemAdditionalInfoConvertersMap
{
    public static readonly IItemAdditionalInfoConverter<StoreContainer, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>?>
        StoreContainer_SettingsComponentMapGeneric_IRewardAmountBoosterComponent = new BoosterComponentsMapAdditionalItemInfoConverter();

    public static readonly IItemAdditionalInfoConverter<StoreContainer, RewardAnalyticsInfo>
        StoreContainer_RewardAnalyticsInfo = new RewardAnalyticsAdditionalItemInfoConverter();

    public static readonly IItemAdditionalInfoUniqueConfigConverter<LevelCompleteProgressbarSettings, StoreContainer, RewardIconInfo>
        LevelCompleteProgressbarSettings_StoreContainer_RewardIconInfo = new LevelCompleteProgressbarSettingsRewardViewAdditionalItemInfoConverter();

    public static readonly IItemAdditionalInfoUniqueConfigConverter<SimpleEventsSettings, StoreContainer, RewardIconInfo>
        SimpleEventsSettings_StoreContainer_RewardIconInfo = new SimpleEventsRewardViewAdditionalItemInfoConverter();

    public static readonly IItemAdditionalInfoUniqueConfigConverter<WheelOfFortuneSettings, StoreContainer, RewardIconInfo>
        WheelOfFortuneSettings_StoreContainer_RewardIconInfo = new WheelOfFortuneRewardIconInfoAdditionalItemInfoConverter();
}
