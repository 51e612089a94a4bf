/*
 * Keeps one object in memory and mirrors it as serialized text in a file. GetValue loads on first
 * use; SetValue replaces the object, writes it and then tells the OnChanged listeners. Read and
 * write errors are logged, not thrown, so the caller goes on with the object in memory or with a
 * fresh one.
 */
using Kiln;
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Values;
using Quenmark.Serialization;

namespace Quenmark.DataStorage.Files;

/// <summary>One object as text in a file of its own. A file that cannot be read stays as it is until something is set.</summary>
public sealed class ContainerFileSerializable<T> : IStorageValueContainer<T?> where T : class, new()
{
    private readonly string _filePath;
    private readonly IInternalLogger _logger;
    private readonly Func<T?>? _instanceFactory;
    private readonly ISerializer _serializer;
    /// <summary>
    /// True after a load or a failed write. While it is false, the next GetValue, or a notice that
    /// has listeners, reads the file and replaces _value.
    /// </summary>
    private bool _isLoaded;
    private T? _value;

    /// <param name="lazyLoad">Reads the file when it is first needed.</param>
    public ContainerFileSerializable(
        string filePath, IInternalLogger logger, Func<T?>? instanceFactory = null, ISerializer? objectSerializer = null, bool lazyLoad = true)
    {
        ArgumentNullException.ThrowIfNull(filePath);
        ArgumentNullException.ThrowIfNull(logger);
        (_filePath, _logger, _instanceFactory, _serializer) = (filePath, logger, instanceFactory, objectSerializer ?? new SerializerKilnJson());
        if (!lazyLoad)
        {
            Load();
        }
    }

    public event Action<T?>? OnChanged;

    public event Action<T?>? OnChangedExternally;

    public T? GetValue()
    {
        LoadOnce();
        return _value;
    }

    /// <summary>
    /// Saving must come before the notice: if nothing was loaded yet, Notify reads the file, and
    /// would otherwise bring back the old text over the new value.
    /// </summary>
    public void SetValue(T? state)
    {
        _value = state;
        Save();
        NotifyChanged();
    }

    public void NotifyChanged() => Notify(OnChanged);

    public void NotifyChangedExternally() => Notify(OnChangedExternally);

    public void Save()
    {
        // Null is not written, so the file keeps the text it had.
        if (_value is null)
        {
            return;
        }
        // Outside the try: a serializer error reaches the caller, and the file has not been
        // touched by then.
        string text = _serializer.Serialize(_value);
        try
        {
            WholeFile.Write(_filePath, text);
        }
        catch (Exception failure)
        {
            _logger.LogException(failure);
            _isLoaded = true; // what could not be written is newer than what the file holds
        }
    }

    public void Load()
    {
        // Cleared first, so that a missing or unreadable file leads to the fallback below and not
        // to the object from an earlier load.
        _value = null;
        try
        {
            if (File.Exists(_filePath))
            {
                _value = _serializer.Deserialize<T?>(File.ReadAllText(_filePath), null);
            }
        }
        catch (Exception failure)
        {
            _logger.LogException(failure);
        }
        // Falls back in order: the file, the factory, then new T(). This also covers text that
        // deserializes to null.
        _value ??= _instanceFactory?.Invoke() ?? new T();
        _isLoaded = true;
    }

    private void LoadOnce()
    {
        if (!_isLoaded)
        {
            Load();
        }
    }

    private void Notify(Action<T?>? listeners)
    {
        // With no listeners, the file is not read just for a notice.
        if (listeners is not null)
        {
            LoadOnce();
            listeners(_value);
        }
    }
}
