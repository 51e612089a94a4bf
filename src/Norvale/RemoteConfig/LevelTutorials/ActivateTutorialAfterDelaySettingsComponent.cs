/*
 * Gives a tutorial its waiting time; configuration asks for this component by the name in its
 * attribute.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>How long the tutorial waits.</summary>
[SettingsComponentSerializing("ActivateTutorialAfterDelay")]
public sealed class ActivateTutorialAfterDelaySettingsComponent : ISettingsComponent
{
    [Required] public TimeSpan DelayTime;
}
