using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

/// <summary>The value under one key of a storage. It is read afresh each time, so listeners hear what the storage gives back.</summary>
public abstract class StorageValueContainer<T> : IStorageValueContainer<T>
{
    private readonly ContainerDefaultValue<T> _containerDefaultValue;

    /// <param name="isMerged">Takes part when storages are merged.</param>
    protected StorageValueContainer(IStorage storage, bool isMerged, string key, T defaultValue)
        : this(storage, isMerged, key, new ContainerDefaultValue<T>(defaultValue), isInformed: true)
    {
    }

    /// <summary>A container whose default is built does not hear of changes from outside.</summary>
    protected StorageValueContainer(IStorage storage, bool isMerged, string key, Func<T> buildDefaultValue)
        : this(storage, isMerged, key, new ContainerDefaultValue<T>(buildDefaultValue), isInformed: false)
    {
    }

    private StorageValueContainer(IStorage storage, bool isMerged, string key, ContainerDefaultValue<T> defaultValue, bool isInformed)
    {
        ArgumentNullException.ThrowIfNull(storage);
        (Storage, Key, _containerDefaultValue) = (storage, key, defaultValue);
        if (isInformed)
        {
            storage.StorageChangedExternally += NotifyChangedExternally;
        }
        if (isMerged)
        {
            storage.StorageMerged += OnMergeStorage;
        }
    }

    public event Action<T>? OnChanged;

    public event Action<T>? OnChangedExternally;

    public string Key { get; }

    protected IStorage Storage { get; }

    protected T DefaultValue => _containerDefaultValue.Get();

    public T GetValue() => GetFromStorage(Storage);

    public void SetValue(T state)
    {
        SetToStorage(Storage, state);
        NotifyChanged();
    }

    public bool HasValue() => Storage.Has(Key);

    public void NotifyChanged() => OnChanged?.Invoke(GetValue());

    public void NotifyChangedExternally() => OnChangedExternally?.Invoke(GetValue());

    protected abstract T GetFromStorage(IStorage storage);

    protected abstract void SetToStorage(IStorage storage, T value);

    protected virtual void OnMergeStorage(IStorage storageFrom, IStorage storageTo)
    {
        T value = GetFromStorage(storageFrom);
        if (value is not null && EqualityComparer<T>.Default.Equals(value, GetFromStorage(storageTo)))
        {
            return;
        }
        SetToStorage(storageTo, value);
        NotifyChanged();
        NotifyChangedExternally();
    }
}
