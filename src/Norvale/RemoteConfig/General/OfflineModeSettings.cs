using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>When the game asks for a connection.</summary>
[RemoteConfigSetting("nv_offline_mode_settings")]
public sealed class OfflineModeSettings : BaseRemoteConfigSettingsGeneric<OfflineModeSettings>
{
    [Required] public bool Enabled;

    [Required] public bool ClosingDialogWithoutInternet;

    [Required] public bool CheckAtLevelStart;

    /// <summary>The id of the first level that checks.</summary>
    [Required, LevelNumber] public int CheckAtLevelStartUnlockLevel;

    [Required] public bool CheckAtInterstitial;

    [Required] public TimeSpan CheckAtInterstitialCooldown;

    protected override void ApplyNewConfigData(OfflineModeSettings config)
    {
        TakeFields(config);
        Enabled = config.Enabled && !IsLocale; // a player who never was online must not be locked out
    }
}
