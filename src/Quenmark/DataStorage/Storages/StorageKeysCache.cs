namespace Quenmark.DataStorage.Storages;

/// <summary>Uses other keys inside than outside.</summary>
public sealed class StorageKeysCache(IStorage storage, IKeysCache keysCache) : StorageEvents, IStorage
{
    private readonly IStorage _storage = storage ?? throw new ArgumentNullException(nameof(storage));
    private readonly IKeysCache _keysCache = keysCache ?? throw new ArgumentNullException(nameof(keysCache));

    public void SetInt(string key, int value) => _storage.SetInt(Map(key), value);

    public int GetInt(string key, int defaultValue) => _storage.GetInt(Map(key), defaultValue);

    public void SetFloat(string key, float value) => _storage.SetFloat(Map(key), value);

    public float GetFloat(string key, float defaultValue) => _storage.GetFloat(Map(key), defaultValue);

    public void SetString(string key, string? value) => _storage.SetString(Map(key), value);

    public string? GetString(string key, string? defaultValue) => _storage.GetString(Map(key), defaultValue);

    public void SetBool(string key, bool value) => _storage.SetBool(Map(key), value);

    public bool GetBool(string key, bool defaultValue) => _storage.GetBool(Map(key), defaultValue);

    public void SetDateTime(string key, DateTime value) => _storage.SetDateTime(Map(key), value);

    public DateTime GetDateTime(string key, DateTime defaultValue) => _storage.GetDateTime(Map(key), defaultValue);

    public void SetLong(string key, long value) => _storage.SetLong(Map(key), value);

    public long GetLong(string key, long defaultValue) => _storage.GetLong(Map(key), defaultValue);

    public bool Has(string key) => _storage.Has(Map(key));

    public bool HasInt(string key) => _storage.HasInt(Map(key));

    public bool HasFloat(string key) => _storage.HasFloat(Map(key));

    public bool HasString(string key) => _storage.HasString(Map(key));

    public bool HasBool(string key) => _storage.HasBool(Map(key));

    public bool HasDateTime(string key) => _storage.HasDateTime(Map(key));

    public bool HasLong(string key) => _storage.HasLong(Map(key));

    private string Map(string key) => _keysCache.GetKey(key)!;
}
