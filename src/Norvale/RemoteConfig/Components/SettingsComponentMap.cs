namespace Norvale.RemoteConfig;

/// <summary>Components of any kind.</summary>
public sealed class SettingsComponentMap : SettingsComponentMapGeneric<ISettingsComponent>;
