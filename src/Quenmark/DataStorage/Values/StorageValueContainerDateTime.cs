using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class StorageValueContainerDateTime : StorageValueContainer<DateTime>
{
    public StorageValueContainerDateTime(IStorage storage, bool isMerged, string key, DateTime defaultValue)
        : base(storage, isMerged, key, defaultValue)
    {
    }

    public StorageValueContainerDateTime(IStorage storage, bool isMerged, string key, Func<DateTime> buildDefaultValue)
        : base(storage, isMerged, key, buildDefaultValue)
    {
    }

    protected override DateTime GetFromStorage(IStorage storage) => storage.GetDateTime(Key, DefaultValue);

    protected override void SetToStorage(IStorage storage, DateTime value) => storage.SetDateTime(Key, value);
}
