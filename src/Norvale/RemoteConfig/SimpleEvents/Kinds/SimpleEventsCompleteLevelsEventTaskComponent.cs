/*
 * Configures an event task that is scored by levels; callers read its points through the interface
 * shared by the task kinds.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("SE-EventTask-CompleteLevels")]
public sealed class SimpleEventsCompleteLevelsEventTaskComponent : ISimpleEventsEventTaskComponent
{
    [Required] public int AmountOfPointsPerLevel;

    [Required] public LocaleContainer TutorialTaskDescription = new();

    public string GetId() => "CompleteLevels";

    /// <summary>
    /// The configured number is returned unchanged.
    /// </summary>
    public int GetPointsPerEventProgressStep() => AmountOfPointsPerLevel;
}
