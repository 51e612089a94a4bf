/*
 * Walks events, their reward chains and the rewards of each element; the filter converts a reward
 * as it is reached, and only changed ones get a new icon in their own RewardView.
 */
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

public sealed class SimpleEventsSettingsConfigConverter : ConfigConverter<SimpleEventsSettings>
{
    protected override void Convert(SimpleEventsSettings config)
    {
        foreach (SingleRewardItem reward in config.Events.Values
            .SelectMany(static info => info.RewardsChain)
            .SelectMany(static element => element.Rewards)
            .Where(static reward => TryConvert(reward.RewardInfo)))
        {
            ItemAdditionalInfoConvertersMap.SimpleEventsSettings_StoreContainer_RewardIconInfo.Convert(reward.RewardInfo, reward.RewardView);
        }
    }
}
