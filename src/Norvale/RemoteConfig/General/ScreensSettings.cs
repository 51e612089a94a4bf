using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_screens_settings")]
public sealed class ScreensSettings : BaseRemoteConfigSettingsGeneric<ScreensSettings>
{
    [Required] public MainScreenInfo MainScreen = new();

    [Required] public SettingsDialogInfo SettingsDialog = new();

    protected override void ApplyNewConfigData(ScreensSettings config)
    {
        MainScreen = config.MainScreen;
        SettingsDialog = config.SettingsDialog;
    }
}
