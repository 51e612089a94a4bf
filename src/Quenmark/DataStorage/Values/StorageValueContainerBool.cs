using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class StorageValueContainerBool : StorageValueContainer<bool>
{
    public StorageValueContainerBool(IStorage storage, bool isMerged, string key, bool defaultValue)
        : base(storage, isMerged, key, defaultValue)
    {
    }

    public StorageValueContainerBool(IStorage storage, bool isMerged, string key, Func<bool> buildDefaultValue)
        : base(storage, isMerged, key, buildDefaultValue)
    {
    }

    protected override bool GetFromStorage(IStorage storage) => storage.GetBool(Key, DefaultValue);

    protected override void SetToStorage(IStorage storage, bool value) => storage.SetBool(Key, value);
}
