/*
 * Sends the welcome gift's Rewards to the inherited TryConvert.
 */
namespace Norvale.RemoteConfig;

public sealed class WelcomeGiftSettingsConfigConverter : ConfigConverter<WelcomeGiftSettings>
{
    protected override void Convert(WelcomeGiftSettings config) => TryConvert(config.Rewards);
}
