namespace Norvale.RemoteConfig;

/// <summary>A piece of configuration that may be there or not, found by its class.</summary>
public interface ISettingsComponent;
