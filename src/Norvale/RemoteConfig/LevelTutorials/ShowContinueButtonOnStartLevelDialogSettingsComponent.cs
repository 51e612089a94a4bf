namespace Norvale.RemoteConfig;

/// <summary>The tutorial's first message has a button to go on.</summary>
[SettingsComponentSerializing("ContinueButtonOnTutorialDialog")]
public sealed class ShowContinueButtonOnStartLevelDialogSettingsComponent : ISettingsComponent;
