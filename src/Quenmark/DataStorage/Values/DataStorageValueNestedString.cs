using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class DataStorageValueNestedString<T>(IStorage storage, bool isMerged, string keyTemplate, string? defaultValue, T[] keysRange)
    : DataStorageValueNested<string?, T>(storage, isMerged, keyTemplate, defaultValue, keysRange)
{
    protected override string? GetFromStorage(IStorage storage, string key) => storage.GetString(key, DefaultValue);

    protected override void SetToStorage(IStorage storage, string key, string? value) => storage.SetString(key, value);
}
