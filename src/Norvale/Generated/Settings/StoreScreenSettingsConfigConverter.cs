/*
 * Goes through the bundle items in order and passes each one's containers to TryConvert.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public sealed class StoreScreenSettingsConfigConverter : ConfigConverter<StoreScreenSettings>
{
    protected override void Convert(StoreScreenSettings config) => config.BundleItems.ForEach(static bundle => TryConvert(bundle.Containers));
}
