/*
 * Stores typed values under string keys in the host's preferences. The typed setters turn their
 * value into culture-independent text and end in SetString; the getters start from GetString and
 * parse. Booleans travel as ints and dates as longs, so a change to GetInt or GetLong reaches them
 * too. The members are virtual, and an override of GetString or SetString therefore affects the
 * typed ones as well.
 */
using System.Globalization;
using Kiln;
using Newtonsoft.Json;

namespace Quenmark.DataServices;

/// <summary>
/// Keeps everything as text in the host's preferences, so that any instance reads what another one wrote. Numbers that
/// other code stored as such are read too.
/// </summary>
public class PrefsDataService(JsonSerializerSettings? serializerSettings = null) : IDataService
{
    /// <summary>
    /// Stands for DateTime.MinValue, which has no file time because those start in 1601. Real file
    /// times are never negative, so the two can't collide.
    /// </summary>
    private const long MinimumDate = -1;
    /// <summary>
    /// The largest file time that FromFileTimeUtc accepts; a higher one would throw.
    /// </summary>
    private static readonly long LastFileTime = DateTime.MaxValue.ToFileTimeUtc();

    private readonly JsonConverterSerializer _dataSerializer = new(serializerSettings);

    /// <summary>
    /// Looked up on each use, so a change of the current host takes effect at once.
    /// </summary>
    private static Preferences Store => Host.Current.Preferences;

    public virtual string GetString(string key) => Store.GetText(key);

    public virtual string GetString(string key, string defaultValue) => Has(key) ? GetString(key) : defaultValue;

    public virtual void SetString(string key, string value) => Store.SetText(key, value);

    public virtual int GetInt(string key) => GetInt(key, 0);

    /// <summary>
    /// Three steps: a missing key gives the default, a key with empty text is read as a native
    /// number, and other text is parsed. "12" gives 12, while "12x" gives the default.
    /// </summary>
    public virtual int GetInt(string key, int defaultValue) =>
        !Has(key) ? defaultValue
        : GetString(key) is not { Length: > 0 } text ? Store.GetInt(key)
        : int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public virtual void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public virtual float GetFloat(string key, float defaultValue) =>
        !Has(key) ? defaultValue
        : GetString(key) is not { Length: > 0 } text ? Store.GetFloat(key)
        : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : defaultValue;

    /// <summary>
    /// Keeps seven significant digits: 1234567.75 is stored as "1234568".
    /// </summary>
    public virtual void SetFloat(string key, float value) => SetString(key, value.ToString("G7", CultureInfo.InvariantCulture));

    /// <summary>
    /// Exponents must be allowed because G15 writes large values with one, such as 1E+20.
    /// </summary>
    public virtual double GetDouble(string key, double defaultValue) =>
        double.TryParse(GetString(key), NumberStyles.Number | NumberStyles.AllowExponent, CultureInfo.InvariantCulture, out double value)
            ? value
            : defaultValue;

    public virtual void SetDouble(string key, double value) => SetString(key, value.ToString("G15", CultureInfo.InvariantCulture));

    public virtual bool GetBool(string key) => GetInt(key) == 1;

    /// <summary>
    /// Only 1 is true. With a default of true, a stored "2" gives false, but "abc" can't be parsed
    /// and gives true.
    /// </summary>
    public virtual bool GetBool(string key, bool defaultValue) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public virtual void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public virtual T? GetObject<T>(string key) => GetObject<T>(key, default);

    public virtual T? GetObject<T>(string key, T? defaultValue)
    {
        string text = GetString(key);
        if (text.Length == 0)
        {
            return defaultValue;
        }
        try
        {
            // The text "null" is valid JSON, so for a class it gives null and not the default.
            return _dataSerializer.Deserialize<T>(text);
        }
        catch (Exception failure)
        {
            // The failure ends here, in the log, and the caller goes on with the default.
            Host.Current.Log.Write($"What is stored as {key} is no {typeof(T).Name}. {failure}", LogKind.Error);
            return defaultValue;
        }
    }

    public virtual void SetObject<T>(string key, T value) => SetString(key, _dataSerializer.Serialize(value));

    public virtual DateTime GetDateTime(string key) => GetDateTime(key, DateTime.MinValue);

    /// <summary>
    /// Stored "-1" gives DateTime.MinValue and "0" gives the start of 1601. So does "-5", which is
    /// out of range, and "abc", which GetLong turns into 0.
    /// </summary>
    public virtual DateTime GetDateTime(string key, DateTime defaultValue) => !Has(key) ? defaultValue : GetLong(key, 0) switch
    {
        MinimumDate => DateTime.MinValue,
        long time when time >= 0 && time <= LastFileTime => DateTime.FromFileTimeUtc(time),
        _ => DateTime.FromFileTimeUtc(0),
    };

    /// <summary>
    /// Tick 0 must be caught before the conversion, since ToFileTimeUtc throws for dates before
    /// 1601.
    /// </summary>
    public virtual void SetDateTime(string key, DateTime value) =>
        SetLong(key, value.Ticks == 0 ? MinimumDate : Host.Current.Clock.ToUtc(value).ToFileTimeUtc());

    public virtual bool Has(string key) => Store.Has(key);

    public virtual void Delete(string key) => Store.Delete(key);

    public virtual void Save() => Store.Save();

    public virtual long GetLong(string key, long defaultValue) =>
        long.TryParse(GetString(key), NumberStyles.Number, CultureInfo.InvariantCulture, out long value) ? value : defaultValue;

    public virtual void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
}
