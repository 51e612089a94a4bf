using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>The player is led word by word, and can do nothing else.</summary>
[SettingsComponentSerializing("HardTutorial")]
public sealed class HardTutorialSettingsComponent : ISettingsComponent;

/// <summary>A message, and the hand that shows the first word if it is wanted.</summary>
[SettingsComponentSerializing("NormalTutorial")]
public sealed class NormalTutorialSettingsComponent : ISettingsComponent
{
    /// <summary>The key of a text, or the text itself.</summary>
    [Required] public string TutorialMessage = "";

    [Required] public bool ShowAlphabetTutorial;
}

/// <summary>The hand comes only to a player who needs it.</summary>
[SettingsComponentSerializing("LiteTutorial")]
public sealed class LiteTutorialSettingsComponent : ISettingsComponent
{
    [Required] public bool ShowTutorialTextAtStart;

    [Required] public TimeSpan AutoCloseStartTutorialDialogAfterTime;

    [Required] public int MistakesCountToShowAlphabetTutorial;

    [Required] public TimeSpan TimeToShowAlphabetTutorialIfCorrectWordNotFound;
}

/// <summary>How long the tutorial waits.</summary>
[SettingsComponentSerializing("ActivateTutorialAfterDelay")]
public sealed class ActivateTutorialAfterDelaySettingsComponent : ISettingsComponent
{
    [Required] public TimeSpan DelayTime;
}

/// <summary>The tutorial's first message has a button to go on.</summary>
[SettingsComponentSerializing("ContinueButtonOnTutorialDialog")]
public sealed class ShowContinueButtonOnStartLevelDialogSettingsComponent : ISettingsComponent;

/// <summary>The main screen points at the play button.</summary>
[SettingsComponentSerializing("TutorialForPlayGameButton")]
public sealed class TutorialForPlayGameButtonSettingsComponent : ISettingsComponent;

/// <summary>The game begins with this level, not with the main screen.</summary>
[SettingsComponentSerializing("AutoOpenOnGameStart")]
public sealed class AutoOpenOnGameStartSettingsComponent : ISettingsComponent;

/// <summary>The next level begins by itself. It has no name, so no configuration can ask for it.</summary>
public sealed class AutoOpenNextLevelSettingsComponent : ISettingsComponent;
