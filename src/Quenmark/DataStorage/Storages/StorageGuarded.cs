namespace Quenmark.DataStorage.Storages;

/// <summary>Asks at every call. What is forbidden is skipped, or answered with the default. Without a guard everything is allowed.</summary>
public class StorageGuarded(IStorage storage, IGuardOperateData? guardOperateData) : StorageEvents, IStorage
{
    private readonly IStorage _storage = storage ?? throw new ArgumentNullException(nameof(storage));

    private bool CanRead => guardOperateData?.CanOperateRead() ?? true;

    private bool CanWrite => guardOperateData?.CanOperateWrite() ?? true;

    public virtual void SetInt(string key, int value) => Set(_storage.SetInt, key, value);

    public virtual int GetInt(string key, int defaultValue) => CanRead ? _storage.GetInt(key, defaultValue) : defaultValue;

    public virtual void SetFloat(string key, float value) => Set(_storage.SetFloat, key, value);

    public virtual float GetFloat(string key, float defaultValue) => CanRead ? _storage.GetFloat(key, defaultValue) : defaultValue;

    public virtual void SetString(string key, string? value) => Set(_storage.SetString, key, value);

    public virtual string? GetString(string key, string? defaultValue) => CanRead ? _storage.GetString(key, defaultValue) : defaultValue;

    public virtual void SetBool(string key, bool value) => Set(_storage.SetBool, key, value);

    public virtual bool GetBool(string key, bool defaultValue) => CanRead ? _storage.GetBool(key, defaultValue) : defaultValue;

    public void SetDateTime(string key, DateTime value) => Set(_storage.SetDateTime, key, value);

    public DateTime GetDateTime(string key, DateTime defaultValue) => CanRead ? _storage.GetDateTime(key, defaultValue) : defaultValue;

    public void SetLong(string key, long value) => Set(_storage.SetLong, key, value);

    public long GetLong(string key, long defaultValue) => CanRead ? _storage.GetLong(key, defaultValue) : defaultValue;

    public virtual bool Has(string key) => CanRead && _storage.Has(key);

    public bool HasInt(string key) => CanRead && _storage.HasInt(key);

    public bool HasFloat(string key) => CanRead && _storage.HasFloat(key);

    public bool HasString(string key) => CanRead && _storage.HasString(key);

    public bool HasBool(string key) => CanRead && _storage.HasBool(key);

    public bool HasDateTime(string key) => CanRead && _storage.HasDateTime(key);

    public bool HasLong(string key) => CanRead && _storage.HasLong(key);

    private void Set<T>(Action<string, T> write, string key, T value)
    {
        if (CanWrite)
        {
            write(key, value);
        }
    }
}
