namespace Norvale.RemoteConfig;

/// <summary>The configuration of the event collector's client, as it came. The client reads it itself.</summary>
[RemoteConfigSetting("nv_bi_settings", ValidationEnabled = false)]
public sealed class BISettings : BaseRemoteConfigSettingsGeneric<BISettings>
{
    private string? _config;

    /// <summary>Null until there is one.</summary>
    public string? GetConfig() => _config;

    protected override bool ApplyRawConfigData() => true;

    protected override void ApplyNewConfigData(string config) => _config = config;
}
