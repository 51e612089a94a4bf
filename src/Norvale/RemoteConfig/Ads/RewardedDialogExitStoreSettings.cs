using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A free reward for a player who leaves the shop.</summary>
[RemoteConfigSetting("nv_rewarded_dialog_exit_store_settings")]
public sealed class RewardedDialogExitStoreSettings : BaseRemoteConfigSettingsGeneric<RewardedDialogExitStoreSettings>
{
    [Required] public bool Enabled;

    /// <summary>The id of the level that opens it.</summary>
    [Required, LevelNumber] public int UnlockLevel;

    [Required] public StoreContainer RewardValue = new();
}
