/*
 * Configures an event task that is scored by words; callers read its points through the interface
 * shared by the task kinds.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("SE-EventTask-CollectWords")]
public sealed class SimpleEventsCollectWordsEventTaskComponent : ISimpleEventsEventTaskComponent
{
    [Required] public int AmountOfPointsPerWord;

    [Required] public LocaleContainer TutorialTaskDescription = new();

    public string GetId() => "CollectWords";

    /// <summary>
    /// The configured number is returned unchanged.
    /// </summary>
    public int GetPointsPerEventProgressStep() => AmountOfPointsPerWord;
}
