/*
 * Converts a WelcomeGiftSettings by passing its rewards to TryConvert.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public sealed class WelcomeGiftSettingsConfigConverter : ConfigConverter<WelcomeGiftSettings>
{
    protected override void Convert(WelcomeGiftSettings config) => TryConvert(config.Rewards);
}
