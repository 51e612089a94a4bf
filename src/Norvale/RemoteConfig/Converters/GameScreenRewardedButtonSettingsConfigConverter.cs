/*
 * Sends the Rewards of these settings to the inherited TryConvert, ignoring its result.
 */
namespace Norvale.RemoteConfig;

public sealed class GameScreenRewardedButtonSettingsConfigConverter : ConfigConverter<GameScreenRewardedButtonSettings>
{
    protected override void Convert(GameScreenRewardedButtonSettings config) => TryConvert(config.Rewards);
}
