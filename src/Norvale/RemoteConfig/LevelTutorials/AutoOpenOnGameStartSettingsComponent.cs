namespace Norvale.RemoteConfig;

/// <summary>The game begins with this level, not with the main screen.</summary>
[SettingsComponentSerializing("AutoOpenOnGameStart")]
public sealed class AutoOpenOnGameStartSettingsComponent : ISettingsComponent;
