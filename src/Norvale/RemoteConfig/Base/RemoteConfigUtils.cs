using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Kiln;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Json;
using Quenmark.DataServices;

namespace Norvale.RemoteConfig;

/// <summary>The saved configuration file of each key, where it came from, and the file formats that this build reads.</summary>
public static partial class RemoteConfigUtils
{
    private const int DefaultConfigVersion = 0;
    private const string VersionsPath = "Settings/ConfigVersions";

    private static readonly HostLocal<IReadOnlyDictionary<string, int>> Versions = new(ReadVersions);

    /// <summary>The file format that this build expects, by key.</summary>
    public static IReadOnlyDictionary<string, int> LocalVersions => Versions.Value;

    private static IDataService Store => DataServices.Local;

    public static bool HasFile(string key) => File.Exists(PathOf(key));

    public static IEnumerable<string> FindKeysWithFile() => Directory.Exists(RemoteConfigManager.SettingsDirectory)
        ? Directory.EnumerateFiles(RemoteConfigManager.SettingsDirectory, "*.json").Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)
        : [];

    /// <summary>Empty when there is none; null when somebody holds it, like a virus scanner. It may be a good one.</summary>
    public static string? GetFile(string key)
    {
        try
        {
            return HasFile(key) ? File.ReadAllText(PathOf(key)) : "";
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Write($"The saved settings of '{key}' cannot be read at the moment. {failure.Message}", LogKind.Warning);
            return null;
        }
    }

    public static void SaveFile(string key, string text) => WholeFile.Write(PathOf(key), text);

    public static void DeleteFile(string key)
    {
        if (HasFile(key))
        {
            File.Delete(PathOf(key));
        }
    }

    /// <summary>Forgets the stored data of these settings: the saved file, or else the fetched value.</summary>
    public static void DeleteConfigFile(BaseRemoteConfigSettings config, bool withConfigUpdate)
    {
        if (!config.GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            return;
        }
        string key = setting.KeyRemoteConfig;
        if (HasFile(key))
        {
            try
            {
                DeleteFile(key);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Host.Current.Log.Write(failure);
                return; // an update would only meet the same file again
            }
        }
        else if (!RemoteConfigManager.IsNull && RemoteConfigManager.Instance.HasInCache(key))
        {
            RemoteConfigManager.Instance.RemoveInCache(key);
        }
        else
        {
            return;
        }
        if (withConfigUpdate)
        {
            config.Update(cache: false).Forget();
        }
    }

    public static int GetLocalVersion(string key) => LocalVersions.GetValueOrDefault(key, DefaultConfigVersion);

    /// <summary>Whether this build reads the file format that the address names.</summary>
    /// <param name="url">Without its query.</param>
    public static bool IsVersionEquals(string key, string url) =>
        (int.TryParse(VersionMatch().Match(url).Groups[1].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture, out int version)
            ? version
            : DefaultConfigVersion) == GetLocalVersion(key);

    /// <summary>The revision of the file that was saved last.</summary>
    public static int GetVersionUrl(string key) => Store.GetInt(VersionKey(key));

    public static void SetVersionUrl(string key, int version) => Store.SetInt(VersionKey(key), version);

    public static string LastLoadedConfigUrl(string key) => Store.GetString(LocalPrefsKeys.RemoteConfigManagerLastLoadedConfigUrl(key));

    public static void SetLastLoadedConfigUrl(string key, string value) =>
        Store.SetString(LocalPrefsKeys.RemoteConfigManagerLastLoadedConfigUrl(key), value);

    /// <summary>Whether a configuration arrived that its user has not looked at yet.</summary>
    public static bool IsNewConfig(string key) => Store.GetBool(LocalPrefsKeys.RemoteConfigManagerIsNewConfig(key));

    public static void SetIsNewConfig(string key, bool value) => Store.SetBool(LocalPrefsKeys.RemoteConfigManagerIsNewConfig(key), value);

    public static void NewConfigProcessed(string key) => SetIsNewConfig(key, false);

    public static void UpdateLoadedConfigInfo(string key, string url)
    {
        if (string.Equals(LastLoadedConfigUrl(key), url, StringComparison.OrdinalIgnoreCase))
        {
            return;
        }
        SetLastLoadedConfigUrl(key, url);
        SetIsNewConfig(key, true);
        Store.Save();
    }

    public static bool HasRemoteConfigSetting<T>([NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        (setting = typeof(T).GetCustomAttribute<RemoteConfigSetting>()) is not null;

    public static bool HasRemoteConfigSetting<T>(T config, [NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        HasRemoteConfigSetting<T>(out setting);

    /// <summary>What ships with the program, for tools.</summary>
    public static T? GetInBuildConfig<T>() where T : class =>
        HasRemoteConfigSetting<T>(out RemoteConfigSetting? setting) && Host.Current.Packaged.ReadText(setting.PathLocaleFile()) is { } text
            ? JsonConvert.DeserializeObject<T>(text, JsonTools.GetJsonSerializerSetting())
            : null;

    /// <summary>Takes these settings back to what ships with the program, for tools.</summary>
    public static void ApplyConfigByInBuildData<T>(T config) where T : BaseRemoteConfigSettingsGeneric<T>
    {
        if (GetInBuildConfig<T>() is { } inBuild)
        {
            config._ApplyNewConfigDataForTestOnly(inBuild);
        }
        else
        {
            Host.Current.Log.Write("Not possible to overwrite config: RemoteConfigSetting didn't exist", LogKind.Error);
        }
    }

    private static string PathOf(string key) => Path.Combine(RemoteConfigManager.SettingsDirectory, $"{key}.json");

    private static string VersionKey(string key) => $"_versionUrlRemoteConfigManager:{key}";

    private static IReadOnlyDictionary<string, int> ReadVersions()
    {
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, int>>(Host.Current.Packaged.ReadText(VersionsPath) ?? "") ?? [];
        }
        catch (JsonException failure)
        {
            Host.Current.Log.Write(failure);
            return new Dictionary<string, int>();
        }
    }

    [GeneratedRegex(@"_v(\d*).json$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex VersionMatch();
}
