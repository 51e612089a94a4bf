using System.Collections.Concurrent;
using Kiln;
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Storages;
using Quenmark.Serialization;

namespace Quenmark.DataStorage.States;

/// <summary>States as fields of a document, which keeps their texts.</summary>
/// <param name="comparerState">A state equal to the present one is not written. Without it, every state is.</param>
public sealed class StorageStatesDocumentSerialized<TState>(
    IEqualityComparer<TState>? comparerState,
    IStrategyStatesDocument<string> strategyStatesDocument,
    IInternalLogger logger,
    ISerializer? serializer = null) : IStorageStates<TState?>, IHandlerClearDataCacheRemote
    where TState : class
{
    private readonly ISerializer _serializer = serializer ?? new SerializerJsonLib();
    private readonly ConcurrentDictionary<string, TState?> _cachedStates = new();

    /// <summary>Null until they are needed.</summary>
    public IDictionary<string, string?>? SerializedStates { get; private set; }

    public IEnumerable<string>? KeysOfStates => Texts?.Keys;

    /// <summary>Null while the document is not there.</summary>
    private IDictionary<string, string?>? Texts =>
        strategyStatesDocument.CanOperate() ? SerializedStates ??= strategyStatesDocument.LoadStates() : null;

    public void SetState(string key, TState? value)
    {
        if (Texts is not { } texts || GetState(key, null) is { } current && comparerState?.Equals(current, value) == true)
        {
            return;
        }
        string text = _serializer.Serialize(value);
        _cachedStates[key] = value;
        texts[key] = text;
        strategyStatesDocument.AddChangeToDocument(key, text);
    }

    /// <summary>A text that cannot be read is deleted.</summary>
    public TState? GetState(string key, TState? defaultValue)
    {
        if (Texts is not { } texts || !texts.TryGetValue(key, out string? text))
        {
            return defaultValue;
        }
        if (_cachedStates.TryGetValue(key, out TState? cached))
        {
            return cached;
        }
        try
        {
            if (!string.IsNullOrEmpty(text))
            {
                return _cachedStates[key] = _serializer.Deserialize(text, defaultValue);
            }
        }
        catch (Exception failure)
        {
            logger.LogException(failure);
            Host.Current.Log.Write($"Cant deserialize value {failure}", LogKind.Warning);
        }
        DeleteState(key);
        return defaultValue;
    }

    public void DeleteState(string key)
    {
        if (Texts?.Remove(key) == true)
        {
            _cachedStates.TryRemove(key, out _);
            strategyStatesDocument.AddChangeToDocument(key, null);
        }
    }

    public bool Has(string key) => Texts?.ContainsKey(key) == true;

    public void ClearCacheOfData()
    {
        SerializedStates = null;
        _cachedStates.Clear();
    }
}
