using Kiln;

namespace Norvale.RemoteConfig;

/// <summary>The texts that may hold a setting now.</summary>
internal static class SettingTexts
{
    public enum Source
    {
        /// <summary>The value itself has come.</summary>
        Fetched,

        /// <summary>The file that was downloaded last.</summary>
        Saved,

        /// <summary>What ships with the game.</summary>
        Packaged,
    }

    public static bool IsJson(string value) => value.StartsWith('{');

    /// <summary>The best one first.</summary>
    public static IEnumerable<(Source Source, string Text)> Find(RemoteConfigSetting setting, string fetched)
    {
        if (IsJson(fetched))
        {
            yield return (Source.Fetched, fetched);
        }
        if (!RemoteConfigManager.Instance.Net.IsNeeded && RemoteConfigUtils.HasFile(setting.KeyRemoteConfig) && RemoteConfigUtils.GetFile(setting.KeyRemoteConfig) is { } saved)
        {
            yield return (Source.Saved, saved);
        }
        yield return (Source.Packaged, ReadPackaged(setting));
    }

    public static string ReadPackaged(RemoteConfigSetting setting) => Host.Current.Packaged.ReadText(setting.PathLocaleFile()) ?? "";
}
