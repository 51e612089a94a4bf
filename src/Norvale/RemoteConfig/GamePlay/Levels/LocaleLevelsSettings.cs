using System.Diagnostics.CodeAnalysis;
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Norvale.RemoteConfig;

/// <summary>Where the levels of one language come from.</summary>
public sealed class LocaleLevelsSettings : BaseRemoteConfigSettingsGeneric<LocaleLevelsSettings>
{
    /// <summary>The pack that ships with the program.</summary>
    public const string DefaultUrl = "Resources";

    public const string LocalePath = "GamePlay/Levels";

    private readonly RemoteConfigSetting? _remoteConfigSetting;
    private readonly string _locale = "";

    /// <summary>That, or the address of an archive.</summary>
    public string Url = DefaultUrl;

    /// <summary>Whether the player begins the current level anew once the archive is there.</summary>
    public bool ForceUpdate;

    public LocaleLevelsSettings(string locale)
    {
        _locale = locale;
        _remoteConfigSetting = new RemoteConfigSetting($"levels_{locale.Replace('-', '_')}") { LocalePath = LocalePath };
    }

    [JsonConstructor]
    private LocaleLevelsSettings()
    {
    }

    public override bool GetRemoteConfigSetting([NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        (setting = _remoteConfigSetting) is not null;

    /// <summary>Where the levels came from when they are not the packaged ones.</summary>
    [JsonIgnore]
    public string LastLoadedLevelsUrl { get; private set; } = "";

    /// <param name="fromResource">Only the packaged ones will do.</param>
    public JArray GetLevels(out bool takenFromResources, bool fromResource)
    {
        takenFromResources = true;
        return (JArray?)JObject.Parse(ReadPackaged("levels"))["levels"] ?? [];
    }

    /// <summary>Fills the set with all words that count.</summary>
    public void ReloadDictionary(HashSet<string> words)
    {
        words.Clear();
        foreach (ReadOnlySpan<char> line in ReadPackaged("words_list").EnumerateLines())
        {
            if (line.Trim() is { Length: > 0 } word)
            {
                words.Add(word.ToString().ToLowerInvariant());
            }
        }
    }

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

    private string ReadPackaged(string name) => Host.Current.Packaged.ReadText($"Levels/{_locale}/{name}")
        ?? throw new FileNotFoundException($"No {name} are packaged for {_locale}.");
}
