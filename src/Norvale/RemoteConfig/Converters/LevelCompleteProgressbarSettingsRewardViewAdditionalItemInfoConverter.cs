/*
 * Points the shared icon lookup of RewardIconConverter at the LevelCompleteProgressBar table of
 * the converter settings.
 */
namespace Norvale.RemoteConfig;

public sealed class LevelCompleteProgressbarSettingsRewardViewAdditionalItemInfoConverter : RewardIconConverter<LevelCompleteProgressbarSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.LevelCompleteProgressBar;
}
