using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class DataStorageValueNestedBool<T>(IStorage storage, bool isMerged, string keyTemplate, bool defaultValue, T[] keysRange)
    : DataStorageValueNested<bool, T>(storage, isMerged, keyTemplate, defaultValue, keysRange)
{
    protected override bool GetFromStorage(IStorage storage, string key) => storage.GetBool(key, DefaultValue);

    protected override void SetToStorage(IStorage storage, string key, bool value) => storage.SetBool(key, value);
}
