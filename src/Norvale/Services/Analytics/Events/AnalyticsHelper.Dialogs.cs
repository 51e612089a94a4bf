/*
 * Reports a spin of the wheel of fortune to the aggregator, with the player's level, the slot and
 * the worth of its reward in coins.
 */
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>
    /// The multiplier is one more than the slot's boost level, so level 0 is sent as "1" and level
    /// 2 as "3".
    /// </summary>
    public static class Dialogs
    {
        /// <param name="fromRewarded">The player watched an ad for the spin.</param>
        public static void TrackWheelOfFortuneWheelSpin(WheelOfFortuneSlotInfo slotInfo, bool fromRewarded) =>
            Aggregator.TrackEvent("spin_wheel_fortune", new()
            {
                ["user_level"] = AnalyticsDataProvider.user_level,
                ["unique_level_id"] = AnalyticsDataProvider.unique_level_id,
                ["type"] = fromRewarded ? "rewarded" : "free",
                ["reward_id"] = slotInfo.Analytics.Id,
                ["reward_multiplier"] = (slotInfo.CurrentBoostLevel + 1).ToString(),
                ["reward_in_coins"] = PlayerItemHelper.GetPlayerItemsCostInCoins(slotInfo.Reward.Rewards).ToString(),
            });
    }
}
