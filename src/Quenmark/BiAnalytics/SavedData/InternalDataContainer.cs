/*
 * Keeps the client's values in memory and stores them together under a single key of the
 * preferences. A setter puts the typed value in one map and its text in another; a getter prefers
 * the typed value and otherwise parses the text. Setters change memory only, so a change lasts
 * beyond this run only after Save hands over the map of texts, which Delete does by itself.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Quenmark.BiAnalytics.SavedData;

/// <summary>One entry of the preferences holds everything. Any thread may read.</summary>
public sealed class InternalDataContainer : IDataContainer
{
    private const string Key = "bi_analytics_user_data";

    /// <summary>Five decimals, whatever the number.</summary>
    private const string NumberFormat = "F5";

    private readonly LocalPrefsStorage _storage = new();
    private readonly InternalData _cache;

    /// <summary>Set in this run, so nobody needs to read its text.</summary>
    private readonly ConcurrentDictionary<string, object> _values = new();

    public InternalDataContainer() => _cache = _storage.GetObject(Key, new InternalData())!;

    public void Save()
    {
        _storage.SetObject(Key, _cache);
        _storage.Save();
    }

    public bool Has(string key) => _cache.Data.ContainsKey(key);

    public void Delete(string key)
    {
        // Both maps must lose the key, or a getter would still find the value in the other one.
        _values.TryRemove(key, out _);
        _cache.Data.TryRemove(key, out _);
        Save();
    }

    public string GetString(string key, string defaultValue) => Get(key, defaultValue, static text => text);

    /// <summary>
    /// Any text but True, in whatever case, reads as false; the default is only for a missing or
    /// empty text.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) =>
        Get(key, defaultValue, static text => text.Equals(bool.TrueString, StringComparison.OrdinalIgnoreCase));

    public int GetInt(string key, int defaultValue) => Get(key, defaultValue, Parse<int>);

    public long GetLong(string key, long defaultValue) => Get(key, defaultValue, Parse<long>);

    public double GetDouble(string key, double defaultValue) => Get(key, defaultValue, Parse<double>);

    public decimal GetDecimal(string key, decimal defaultValue) => Get(key, defaultValue, Parse<decimal>);

    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue, Parse<float>);

    public void SetString(string key, string value) => Set(key, value, value);

    public void SetBool(string key, bool value) => Set(key, value, value.ToString());

    public void SetInt(string key, int value) => Set(key, value, value.ToString(CultureInfo.InvariantCulture));

    public void SetLong(string key, long value) => Set(key, value, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// In this run the number comes back exactly as set, but after a restart it comes from its
    /// text: 0.1234567 returns as 0.12346.
    /// </summary>
    public void SetDouble(string key, double value) => Set(key, value, value.ToString(NumberFormat, CultureInfo.InvariantCulture));

    public void SetDecimal(string key, decimal value) => Set(key, value, value.ToString(NumberFormat, CultureInfo.InvariantCulture));

    public void SetFloat(string key, float value) => Set(key, value, value.ToString(NumberFormat, CultureInfo.InvariantCulture));

    /// <summary>0 for anything but such a number.</summary>
    private static T Parse<T>(string text) where T : struct, ISpanParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out T value) ? value : default;

    /// <summary>
    /// A typed value counts only if it has the type asked for. After SetInt with 5, GetLong passes
    /// over the boxed int and parses the text 5 instead. A missing or empty text gives the default,
    /// while a text that is no number gives 0 and not the default.
    /// </summary>
    private T Get<T>(string key, T defaultValue, Func<string, T> parse) =>
        _values.TryGetValue(key, out object? value) && value is T known ? known
        : _cache.Data.TryGetValue(key, out string? text) && text.Length > 0 ? parse(text)
        : defaultValue;

    private void Set(string key, object value, string text)
    {
        // Without the first map a double would lose decimals at once; without the second, Save
        // would miss the change.
        _values[key] = value;
        _cache.Data[key] = text;
    }
}
