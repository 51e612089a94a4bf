namespace Norvale.RemoteConfig;

/// <summary>The player is led word by word, and can do nothing else.</summary>
[SettingsComponentSerializing("HardTutorial")]
public sealed class HardTutorialSettingsComponent : ISettingsComponent;
