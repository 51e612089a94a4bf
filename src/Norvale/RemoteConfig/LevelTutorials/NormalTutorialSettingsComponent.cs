using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A message, and the hand that shows the first word if it is wanted.</summary>
[SettingsComponentSerializing("NormalTutorial")]
public sealed class NormalTutorialSettingsComponent : ISettingsComponent
{
    [Required] public string TutorialMessage = "";

    [Required] public bool ShowAlphabetTutorial;
}
