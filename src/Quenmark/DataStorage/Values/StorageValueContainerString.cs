using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

public class StorageValueContainerString : StorageValueContainer<string?>
{
    public StorageValueContainerString(IStorage storage, bool isMerged, string key, string? defaultValue)
        : base(storage, isMerged, key, defaultValue)
    {
    }

    public StorageValueContainerString(IStorage storage, bool isMerged, string key, Func<string?> buildDefaultValue)
        : base(storage, isMerged, key, buildDefaultValue)
    {
    }

    protected override string? GetFromStorage(IStorage storage) => storage.GetString(Key, DefaultValue);

    protected override void SetToStorage(IStorage storage, string? value) => storage.SetString(Key, value);
}
