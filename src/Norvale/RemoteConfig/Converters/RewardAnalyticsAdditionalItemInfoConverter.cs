/*
 * Appends the new amount and the lower-case type of a converted reward to its analytics id; the
 * old id stays as the prefix, and repeated calls keep adding.
 */
using System.Globalization;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

public sealed class RewardAnalyticsAdditionalItemInfoConverter : IItemAdditionalInfoConverter<StoreContainer, RewardAnalyticsInfo>
{
    public void Convert(StoreContainer mainItemConvertResult, RewardAnalyticsInfo itemAdditionalInfoToConvert) =>
        itemAdditionalInfoToConvert.Id += string.Create(
            CultureInfo.InvariantCulture,
            $"_converted_to_{mainItemConvertResult.Amount}_{EnumExtensions<PlayerItem>.ToString(mainItemConvertResult.Type).ToLowerInvariant()}");
}
