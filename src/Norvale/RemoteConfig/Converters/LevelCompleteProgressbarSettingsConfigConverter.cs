/*
 * Converts the small gift's rewards and, for each one that changed, sets the icon of the gift's
 * single RewardView, so the last changed reward decides it.
 */
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

public sealed class LevelCompleteProgressbarSettingsConfigConverter : ConfigConverter<LevelCompleteProgressbarSettings>
{
    protected override void Convert(LevelCompleteProgressbarSettings config)
    {
        foreach (StoreContainer item in config.SmallGift.Rewards.Where(TryConvert))
        {
            ItemAdditionalInfoConvertersMap.LevelCompleteProgressbarSettings_StoreContainer_RewardIconInfo.Convert(item, config.SmallGift.RewardView);
        }
    }
}
