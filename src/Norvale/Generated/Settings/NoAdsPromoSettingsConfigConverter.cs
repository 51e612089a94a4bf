/*
 * Converts a NoAdsPromoSettings by passing the containers of its first payment item to TryConvert.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public sealed class NoAdsPromoSettingsConfigConverter : ConfigConverter<NoAdsPromoSettings>
{
    protected override void Convert(NoAdsPromoSettings config) => TryConvert(config.FirstPaymentItem.Containers);
}
