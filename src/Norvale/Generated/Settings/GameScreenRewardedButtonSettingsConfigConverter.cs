/*
 * Hands the settings' Rewards to the inherited TryConvert, the one conversion step done here.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public sealed class GameScreenRewardedButtonSettingsConfigConverter : ConfigConverter<GameScreenRewardedButtonSettings>
{
    protected override void Convert(GameScreenRewardedButtonSettings config) => TryConvert(config.Rewards);
}
