/*
 * Converts the rewards of each wheel slot and, for each changed one, refills the slot's boosters,
 * extends its analytics id and sets its icon. These belong to the slot, so with several changed
 * rewards the last decides boosters and icon.
 */
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

public sealed class WheelOfFortuneSettingsConfigConverter : ConfigConverter<WheelOfFortuneSettings>
{
    protected override void Convert(WheelOfFortuneSettings config)
    {
        foreach (WheelOfFortuneSlotInfo slot in config.Slots)
        {
            foreach (StoreContainer item in slot.Reward.Rewards.Where(TryConvert))
            {
                ItemAdditionalInfoConvertersMap.StoreContainer_SettingsComponentMapGeneric_IRewardAmountBoosterComponent
                    .Convert(item, slot.RewardAmountBoostComponents);
                ItemAdditionalInfoConvertersMap.StoreContainer_RewardAnalyticsInfo.Convert(item, slot.Analytics);
                ItemAdditionalInfoConvertersMap.WheelOfFortuneSettings_StoreContainer_RewardIconInfo.Convert(item, slot.Reward.RewardView);
            }
        }
    }
}
