using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class SettingsDialogInfo
{
    /// <summary>Levels that the player cannot leave for the main menu.</summary>
    [Required] public List<int> DisabledMainMenuButtonLevels = [];
}
