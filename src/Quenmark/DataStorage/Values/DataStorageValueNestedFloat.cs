using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class DataStorageValueNestedFloat<T>(IStorage storage, bool isMerged, string keyTemplate, float defaultValue, T[] keysRange)
    : DataStorageValueNested<float, T>(storage, isMerged, keyTemplate, defaultValue, keysRange)
{
    protected override float GetFromStorage(IStorage storage, string key) => storage.GetFloat(key, DefaultValue);

    protected override void SetToStorage(IStorage storage, string key, float value) => storage.SetFloat(key, value);
}
