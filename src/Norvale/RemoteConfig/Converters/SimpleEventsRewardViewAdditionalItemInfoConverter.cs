/*
 * Points the shared icon lookup of RewardIconConverter at the SimpleEvents table.
 */
namespace Norvale.RemoteConfig;

public sealed class SimpleEventsRewardViewAdditionalItemInfoConverter : RewardIconConverter<SimpleEventsSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.SimpleEvents;
}
