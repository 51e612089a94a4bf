/*
 * Points the shared icon lookup of RewardIconConverter at the WheelOfFortune table.
 */
namespace Norvale.RemoteConfig;

public sealed class WheelOfFortuneRewardIconInfoAdditionalItemInfoConverter : RewardIconConverter<WheelOfFortuneSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.WheelOfFortune;
}
