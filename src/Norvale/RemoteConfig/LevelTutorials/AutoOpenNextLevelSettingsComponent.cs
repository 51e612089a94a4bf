namespace Norvale.RemoteConfig;

/// <summary>The next level begins by itself. It has no name, so no configuration can ask for it.</summary>
public sealed class AutoOpenNextLevelSettingsComponent : ISettingsComponent;
