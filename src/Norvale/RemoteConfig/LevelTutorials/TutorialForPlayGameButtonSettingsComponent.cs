namespace Norvale.RemoteConfig;

/// <summary>The main screen points at the play button.</summary>
[SettingsComponentSerializing("TutorialForPlayGameButton")]
public sealed class TutorialForPlayGameButtonSettingsComponent : ISettingsComponent;
