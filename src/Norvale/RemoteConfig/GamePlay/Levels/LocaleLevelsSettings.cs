using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>Where the levels of one language come from.</summary>
public sealed class LocaleLevelsSettings : BaseRemoteConfigSettingsGeneric<LocaleLevelsSettings>
{
    /// <summary>The pack that ships with the program.</summary>
    public const string DefaultUrl = "Resources";

    private readonly RemoteConfigSetting? _remoteConfigSetting;

    /// <summary>That, or the address of an archive.</summary>
    public string Url = DefaultUrl;

    /// <summary>Whether the player begins the current level anew once the archive is there.</summary>
    public bool ForceUpdate;

    public LocaleLevelsSettings(string locale) =>
        _remoteConfigSetting = new RemoteConfigSetting($"levels_{locale.Replace('-', '_')}") { LocalePath = "GamePlay/Levels" };

    [JsonConstructor]
    private LocaleLevelsSettings()
    {
    }

    public override bool GetRemoteConfigSetting([NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        (setting = _remoteConfigSetting) is not null;

    protected override void ApplyNewConfigData(LocaleLevelsSettings config)
    {
        Url = config.Url;
        ForceUpdate = config.ForceUpdate;
    }

    protected override bool IsConfigValidInternal(LocaleLevelsSettings config, List<string> errors)
    {
        if (config.Url == DefaultUrl || (config.Url.Length > 0 && Uri.IsWellFormedUriString(config.Url, UriKind.Absolute)))
        {
            return true;
        }
        errors.Add("Not correct Url");
        return false;
    }
}
