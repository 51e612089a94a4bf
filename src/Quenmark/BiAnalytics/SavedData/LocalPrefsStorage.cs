using Kiln;
using Quenmark.DataServices;

namespace Quenmark.BiAnalytics.SavedData;

/// <summary>The preferences as the client uses them: all texts, and an empty one counts as missing.</summary>
public sealed class LocalPrefsStorage : PrefsDataService
{
    public override int GetInt(string key, int defaultValue) => GetString(key).Length > 0 ? base.GetInt(key, defaultValue) : defaultValue;

    public override float GetFloat(string key, float defaultValue) => GetString(key).Length > 0 ? base.GetFloat(key, defaultValue) : defaultValue;

    public T GetEnum<T>(string key, T defaultValue = default) where T : struct, Enum =>
        Enum.TryParse(GetString(key), out T value) ? value : defaultValue;

    public void SetEnum<T>(string key, T value) where T : struct, Enum
    {
        SetString(key, value.ToString());
        Save();
    }

    /// <summary>Everything, also what others keep there.</summary>
    public void Clear() => Host.Current.Preferences.Clear();
}
