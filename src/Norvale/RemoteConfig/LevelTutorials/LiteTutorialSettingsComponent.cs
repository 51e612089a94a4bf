using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>The hand comes only to a player who needs it.</summary>
[SettingsComponentSerializing("LiteTutorial")]
public sealed class LiteTutorialSettingsComponent : ISettingsComponent
{
    [Required] public bool ShowTutorialTextAtStart;

    [Required] public TimeSpan AutoCloseStartTutorialDialogAfterTime;

    [Required] public int MistakesCountToShowAlphabetTutorial;

    [Required] public TimeSpan TimeToShowAlphabetTutorialIfCorrectWordNotFound;
}
