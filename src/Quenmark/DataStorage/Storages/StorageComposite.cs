namespace Quenmark.DataStorage.Storages;

/// <summary>Several storages as one: all are written, the first that has a value is read.</summary>
public class StorageComposite(IEnumerable<IStorage> storages) : StorageEvents, IStorage
{
    private readonly IEnumerable<IStorage> _storages = storages ?? throw new ArgumentNullException(nameof(storages));

    public virtual void SetInt(string key, int value) => Set(storage => storage.SetInt(key, value));

    public virtual int GetInt(string key, int defaultValue) =>
        Get(storage => storage.HasInt(key), storage => storage.GetInt(key, default), defaultValue);

    public virtual void SetFloat(string key, float value) => Set(storage => storage.SetFloat(key, value));

    public virtual float GetFloat(string key, float defaultValue) =>
        Get(storage => storage.HasFloat(key), storage => storage.GetFloat(key, default), defaultValue);

    public virtual void SetString(string key, string? value) => Set(storage => storage.SetString(key, value));

    public virtual string? GetString(string key, string? defaultValue) =>
        Get(storage => storage.HasString(key), storage => storage.GetString(key, default), defaultValue);

    public virtual void SetBool(string key, bool value) => Set(storage => storage.SetBool(key, value));

    public virtual bool GetBool(string key, bool defaultValue) =>
        Get(storage => storage.HasBool(key), storage => storage.GetBool(key, default), defaultValue);

    public void SetDateTime(string key, DateTime value) => Set(storage => storage.SetDateTime(key, value));

    public DateTime GetDateTime(string key, DateTime defaultValue) =>
        Get(storage => storage.HasDateTime(key), storage => storage.GetDateTime(key, default), defaultValue);

    public void SetLong(string key, long value) => Set(storage => storage.SetLong(key, value));

    public long GetLong(string key, long defaultValue) =>
        Get(storage => storage.HasLong(key), storage => storage.GetLong(key, default), defaultValue);

    public virtual bool Has(string key) => _storages.Any(storage => storage.Has(key));

    public bool HasInt(string key) => _storages.Any(storage => storage.HasInt(key));

    public bool HasFloat(string key) => _storages.Any(storage => storage.HasFloat(key));

    public bool HasString(string key) => _storages.Any(storage => storage.HasString(key));

    public bool HasBool(string key) => _storages.Any(storage => storage.HasBool(key));

    public bool HasDateTime(string key) => _storages.Any(storage => storage.HasDateTime(key));

    public bool HasLong(string key) => _storages.Any(storage => storage.HasLong(key));

    private void Set(Action<IStorage> write)
    {
        foreach (IStorage storage in _storages)
        {
            write(storage);
        }
    }

    private T Get<T>(Func<IStorage, bool> has, Func<IStorage, T> read, T defaultValue) =>
        _storages.FirstOrDefault(has) is { } storage ? read(storage) : defaultValue;
}
