/*
 * Converts the containers of the first payment item, ignoring the results.
 */
namespace Norvale.RemoteConfig;

public sealed class NoAdsPromoSettingsConfigConverter : ConfigConverter<NoAdsPromoSettings>
{
    protected override void Convert(NoAdsPromoSettings config) => TryConvert(config.FirstPaymentItem.Containers);
}
