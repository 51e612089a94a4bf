/*
 * Replaces only the Icon of a reward's view, looked up by the item's new type in the table a
 * subclass names through Views, or else the default icon.
 */
namespace Norvale.RemoteConfig;

/// <summary>Gives a reward the picture of its new kind.</summary>
public abstract class RewardIconConverter<TConfig> : IItemAdditionalInfoUniqueConfigConverter<TConfig, StoreContainer, RewardIconInfo>
{
    protected abstract RewardViewConvertingInfo Views { get; }

    public void Convert(StoreContainer mainItemConvertResult, RewardIconInfo itemAdditionalInfoToConvert) =>
        itemAdditionalInfoToConvert.Icon =
            Views.RewardViewItemsMap.GetValueOrDefault(mainItemConvertResult.Type, Views.DefaultRewardViewInfo).Icon;
}
