using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_screens_settings")]
public sealed class ScreensSettings : BaseRemoteConfigSettingsGeneric<ScreensSettings>
{
    [Required] public MainScreenInfo MainScreen = new();

    [Required] public SettingsDialogInfo SettingsDialog = new();
}

public sealed class MainScreenInfo
{
    /// <summary>The number of the level from which the game begins with the main screen.</summary>
    [Required] public int UnlockLevelId;
}

public sealed class SettingsDialogInfo
{
    /// <summary>Levels that the player cannot leave for the main menu.</summary>
    [Required] public List<int> DisabledMainMenuButtonLevels = [];
}
