using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Storages;
using Quenmark.Serialization;

namespace Quenmark.DataStorage.Values;

/// <summary>A whole object as text under one key. It stays in memory from the first reading on.</summary>
/// <typeparam name="T">What is stored.</typeparam>
/// <typeparam name="TReturn">What others see of it.</typeparam>
public class StorageValueState<T, TReturn> : IStorageValueContainer<TReturn>, IStorageValueStateLoader
    where T : class, TReturn, new()
    where TReturn : class
{
    private readonly string _keyStorage;
    private readonly ISerializer _serializer;
    private readonly IInternalLogger _logger;
    private readonly Func<T?>? _providerDefault;
    private readonly StorageValueContainerString _storageValueContainer;
    private T? _state;

    public StorageValueState(IStorage storage, string keyStorage, ISerializer serializer, IInternalLogger logger, Func<T?>? providerDefault = null)
    {
        ArgumentNullException.ThrowIfNull(serializer);
        ArgumentNullException.ThrowIfNull(logger);
        (_keyStorage, _serializer, _logger, _providerDefault) = (keyStorage, serializer, logger, providerDefault);
        _storageValueContainer = new StorageValueContainerString(storage, isMerged: true, keyStorage, defaultValue: null);
        _storageValueContainer.OnChangedExternally += _ => Reload();
    }

    public event Action<TReturn>? OnChanged;

    public event Action<TReturn>? OnChangedExternally;

    public TReturn GetValue()
    {
        if (_state is null)
        {
            LoadState();
        }
        return _state ??= MakeDefault();
    }

    /// <summary>Anything that is no T is ignored.</summary>
    public void SetValue(TReturn state)
    {
        if (state is T own)
        {
            _state = own;
            _storageValueContainer.SetValue(_serializer.Serialize(own));
            NotifyChanged();
        }
    }

    public void NotifyChanged() => OnChanged?.Invoke(GetValue());

    public void NotifyChangedExternally() => OnChangedExternally?.Invoke(GetValue());

    /// <summary>A text that cannot be read counts as none, and stays where it is.</summary>
    public void LoadState()
    {
        _state = null;
        string? text = _storageValueContainer.GetValue();
        if (string.IsNullOrEmpty(text))
        {
            return;
        }
        try
        {
            _state = _serializer.Deserialize<T?>(text, null);
        }
        catch (Exception failure)
        {
            _logger.LogException(new InvalidDataException($"Cant parse json for key {_keyStorage} {failure}"));
        }
    }

    private void Reload()
    {
        LoadState();
        _state ??= MakeDefault();
        NotifyChangedExternally();
    }

    private T MakeDefault() => _providerDefault?.Invoke() ?? new T();
}

/// <summary>The same, seen as what it is.</summary>
public class StorageValueState<T>(
    IStorage dataContainerService, string keyStorage, ISerializer serializer, IInternalLogger logger, Func<T?>? providerDefault = null)
    : StorageValueState<T, T>(dataContainerService, keyStorage, serializer, logger, providerDefault)
    where T : class, new();
