using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class DataStorageValueNestedInt<T>(IStorage storage, bool isMerged, string keyTemplate, int defaultValue, T[] keysRange)
    : DataStorageValueNested<int, T>(storage, isMerged, keyTemplate, defaultValue, keysRange)
{
    protected override int GetFromStorage(IStorage storage, string key) => storage.GetInt(key, DefaultValue);

    protected override void SetToStorage(IStorage storage, string key, int value) => storage.SetInt(key, value);
}
