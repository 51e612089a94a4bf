namespace Quenmark.DataStorage.Storages;

/// <summary>Remembers what was read and written. It never learns of changes that others make to the storage inside.</summary>
public sealed class StorageCached(IStorage storage) : StorageEvents, IStorage, IHandlerClearDataCacheRemote
{
    private readonly IStorage _storage = storage ?? throw new ArgumentNullException(nameof(storage));
    private readonly Dictionary<string, int> _valuesInt = [];
    private readonly Dictionary<string, float> _valuesFloat = [];
    private readonly Dictionary<string, string?> _valuesString = [];
    private readonly Dictionary<string, bool> _valuesBool = [];
    private readonly Dictionary<string, DateTime> _valuesDateTime = [];
    private readonly Dictionary<string, long> _valuesLong = [];

    public void SetInt(string key, int value) => Set(_valuesInt, key, value, _storage.SetInt);

    public int GetInt(string key, int defaultValue) => Get(_valuesInt, key, defaultValue, _storage.GetInt);

    public void SetFloat(string key, float value) => Set(_valuesFloat, key, value, _storage.SetFloat);

    public float GetFloat(string key, float defaultValue) => Get(_valuesFloat, key, defaultValue, _storage.GetFloat);

    public void SetString(string key, string? value) => Set(_valuesString, key, value, _storage.SetString);

    public string? GetString(string key, string? defaultValue) => Get(_valuesString, key, defaultValue, _storage.GetString);

    public void SetBool(string key, bool value) => Set(_valuesBool, key, value, _storage.SetBool);

    public bool GetBool(string key, bool defaultValue) => Get(_valuesBool, key, defaultValue, _storage.GetBool);

    public void SetDateTime(string key, DateTime value) => Set(_valuesDateTime, key, value, _storage.SetDateTime);

    public DateTime GetDateTime(string key, DateTime defaultValue) => Get(_valuesDateTime, key, defaultValue, _storage.GetDateTime);

    public void SetLong(string key, long value) => Set(_valuesLong, key, value, _storage.SetLong);

    public long GetLong(string key, long defaultValue) => Get(_valuesLong, key, defaultValue, _storage.GetLong);

    public bool Has(string key) =>
        _valuesInt.ContainsKey(key)
        || _valuesFloat.ContainsKey(key)
        || _valuesString.ContainsKey(key)
        || _valuesBool.ContainsKey(key)
        || _valuesDateTime.ContainsKey(key)
        || _valuesLong.ContainsKey(key)
        || _storage.Has(key);

    public bool HasInt(string key) => _valuesInt.ContainsKey(key) || _storage.HasInt(key);

    public bool HasFloat(string key) => _valuesFloat.ContainsKey(key) || _storage.HasFloat(key);

    public bool HasString(string key) => _valuesString.ContainsKey(key) || _storage.HasString(key);

    public bool HasBool(string key) => _valuesBool.ContainsKey(key) || _storage.HasBool(key);

    public bool HasDateTime(string key) => _valuesDateTime.ContainsKey(key) || _storage.HasDateTime(key);

    public bool HasLong(string key) => _valuesLong.ContainsKey(key) || _storage.HasLong(key);

    public void ClearCacheOfData()
    {
        _valuesInt.Clear();
        _valuesFloat.Clear();
        _valuesString.Clear();
        _valuesBool.Clear();
        _valuesDateTime.Clear();
        _valuesLong.Clear();
    }

    private static void Set<T>(Dictionary<string, T> values, string key, T value, Action<string, T> write)
    {
        if (!values.TryGetValue(key, out T? known) || !EqualityComparer<T>.Default.Equals(known, value))
        {
            write(key, value); // first: what could not be written must not count as known
            values[key] = value;
        }
    }

    /// <summary>A default that came back for a missing key is remembered too.</summary>
    private static T Get<T>(Dictionary<string, T> values, string key, T defaultValue, Func<string, T, T> read) =>
        values.TryGetValue(key, out T? known) ? known : values[key] = read(key, defaultValue);
}
