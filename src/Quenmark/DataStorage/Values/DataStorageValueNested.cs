using System.Globalization;
using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.Values;

/// <summary>One value for each key of a fixed range.</summary>
public abstract class DataStorageValueNested<TValue, TNestedKey>
{
    private readonly TNestedKey[] _keysRange;

    /// <param name="isMerged">Takes part when storages are merged.</param>
    /// <param name="keyTemplate">{0} is the nested key.</param>
    protected DataStorageValueNested(IStorage storage, bool isMerged, string keyTemplate, TValue defaultValue, TNestedKey[] keysRange)
    {
        ArgumentNullException.ThrowIfNull(storage);
        ArgumentNullException.ThrowIfNull(keysRange);
        (Storage, KeyTemplate, DefaultValue, _keysRange) = (storage, keyTemplate, defaultValue, keysRange);
        if (isMerged)
        {
            storage.StorageMerged += OnMergeStorage;
        }
    }

    public event Action? ValueExternallyChanged;

    protected IStorage Storage { get; }

    protected TValue DefaultValue { get; }

    protected string KeyTemplate { get; }

    public TValue GetValue(TNestedKey nestedKey) => GetFromStorage(Storage, GetKey(nestedKey));

    public void SetValue(TNestedKey nestedKey, TValue value) => SetToStorage(Storage, GetKey(nestedKey), value);

    public bool HasValue(TNestedKey nestedKey) => Storage.Has(GetKey(nestedKey));

    public string GetKey(TNestedKey nestedKey) => string.Format(CultureInfo.InvariantCulture, KeyTemplate, nestedKey);

    protected abstract TValue GetFromStorage(IStorage storage, string key);

    protected abstract void SetToStorage(IStorage storage, string key, TValue value);

    /// <summary>Copies the whole range, also what the source lacks.</summary>
    protected virtual void OnMergeStorage(IStorage storageFrom, IStorage storageTo)
    {
        foreach (string key in _keysRange.Select(GetKey))
        {
            SetToStorage(storageTo, key, GetFromStorage(storageFrom, key));
        }
        ValueExternallyChanged?.Invoke();
    }
}
