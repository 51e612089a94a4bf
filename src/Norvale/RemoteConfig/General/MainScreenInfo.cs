using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class MainScreenInfo
{
    /// <summary>The number of the level from which the game begins with the main screen.</summary>
    [Required] public int UnlockLevelId;
}
