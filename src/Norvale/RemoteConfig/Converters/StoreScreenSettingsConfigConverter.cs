/*
 * Converts the containers of each store bundle, leaving the results unused.
 */
namespace Norvale.RemoteConfig;

public sealed class StoreScreenSettingsConfigConverter : ConfigConverter<StoreScreenSettings>
{
    protected override void Convert(StoreScreenSettings config) => config.BundleItems.ForEach(static bundle => TryConvert(bundle.Containers));
}
