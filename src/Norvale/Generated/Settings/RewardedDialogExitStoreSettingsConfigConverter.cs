/*
 * Converts a RewardedDialogExitStoreSettings by passing its reward value, the only part read here,
 * to TryConvert.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

public sealed class RewardedDialogExitStoreSettingsConfigConverter : ConfigConverter<RewardedDialogExitStoreSettings>
{
    protected override void Convert(RewardedDialogExitStoreSettings config) => TryConvert(config.RewardValue);
}
