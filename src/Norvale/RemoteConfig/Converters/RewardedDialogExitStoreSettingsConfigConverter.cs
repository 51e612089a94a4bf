/*
 * Sends the single RewardValue of these settings to the inherited TryConvert.
 */
namespace Norvale.RemoteConfig;

public sealed class RewardedDialogExitStoreSettingsConfigConverter : ConfigConverter<RewardedDialogExitStoreSettings>
{
    protected override void Convert(RewardedDialogExitStoreSettings config) => TryConvert(config.RewardValue);
}
