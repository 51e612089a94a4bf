using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>The tutorial waits for so long.</summary>
[SettingsComponentSerializing("ActivateTutorialAfterDelay")]
public sealed class ActivateTutorialAfterDelaySettingsComponent : ISettingsComponent
{
    [Required] public TimeSpan DelayTime;
}
