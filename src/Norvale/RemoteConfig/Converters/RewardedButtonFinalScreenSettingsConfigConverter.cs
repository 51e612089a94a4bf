/*
 * Converts RewardValue and IncreaseRewardValue separately, so one may change while the other
 * stays.
 */
namespace Norvale.RemoteConfig;

public sealed class RewardedButtonFinalScreenSettingsConfigConverter : ConfigConverter<RewardedButtonFinalScreenSettings>
{
    protected override void Convert(RewardedButtonFinalScreenSettings config)
    {
        TryConvert(config.RewardValue);
        TryConvert(config.IncreaseRewardValue);
    }
}
