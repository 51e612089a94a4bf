using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class StorageValueContainerFloat : StorageValueContainer<float>
{
    public StorageValueContainerFloat(IStorage storage, bool isMerged, string key, float defaultValue)
        : base(storage, isMerged, key, defaultValue)
    {
    }

    public StorageValueContainerFloat(IStorage storage, bool isMerged, string key, Func<float> buildDefaultValue)
        : base(storage, isMerged, key, buildDefaultValue)
    {
    }

    protected override float GetFromStorage(IStorage storage) => storage.GetFloat(Key, DefaultValue);

    protected override void SetToStorage(IStorage storage, float value) => storage.SetFloat(Key, value);
}
