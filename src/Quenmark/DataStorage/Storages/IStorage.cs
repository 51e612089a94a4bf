namespace Quenmark.DataStorage.Storages;

/// <summary>Typed values by key. Whoever merges or reloads the data behind it calls the two last operations, so that others hear of it.</summary>
public interface IStorage
{
    /// <summary>The data of the first storage has been merged into the second.</summary>
    event Action<IStorage, IStorage>? StorageMerged;

    /// <summary>The data has changed, but not through this storage.</summary>
    event Action? StorageChangedExternally;

    void SetInt(string key, int value);

    int GetInt(string key, int defaultValue);

    void SetFloat(string key, float value);

    float GetFloat(string key, float defaultValue);

    void SetString(string key, string? value);

    string? GetString(string key, string? defaultValue);

    void SetBool(string key, bool value);

    bool GetBool(string key, bool defaultValue);

    void SetDateTime(string key, DateTime value);

    DateTime GetDateTime(string key, DateTime defaultValue);

    void SetLong(string key, long value);

    long GetLong(string key, long defaultValue);

    /// <summary>A value of any type.</summary>
    bool Has(string key);

    bool HasInt(string key);

    bool HasFloat(string key);

    bool HasString(string key);

    bool HasBool(string key);

    bool HasDateTime(string key);

    bool HasLong(string key);

    void CallStorageMerged(IStorage containerFrom, IStorage containerTo);

    void CallStorageChangedExternally();
}
