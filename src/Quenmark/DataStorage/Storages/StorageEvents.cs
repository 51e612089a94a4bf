namespace Quenmark.DataStorage.Storages;

/// <summary>The two events that every storage owns. None forwards those of the storages inside it.</summary>
public abstract class StorageEvents
{
    public event Action<IStorage, IStorage>? StorageMerged;

    public event Action? StorageChangedExternally;

    public virtual void CallStorageMerged(IStorage containerFrom, IStorage containerTo) => StorageMerged?.Invoke(containerFrom, containerTo);

    public virtual void CallStorageChangedExternally() => StorageChangedExternally?.Invoke();
}
