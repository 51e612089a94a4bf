using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class StorageValueContainerInt : StorageValueContainer<int>
{
    public StorageValueContainerInt(IStorage storage, bool isMerged, string key, int defaultValue)
        : base(storage, isMerged, key, defaultValue)
    {
    }

    public StorageValueContainerInt(IStorage storage, bool isMerged, string key, Func<int> buildDefaultValue)
        : base(storage, isMerged, key, buildDefaultValue)
    {
    }

    protected override int GetFromStorage(IStorage storage) => storage.GetInt(Key, DefaultValue);

    protected override void SetToStorage(IStorage storage, int value) => storage.SetInt(Key, value);
}
