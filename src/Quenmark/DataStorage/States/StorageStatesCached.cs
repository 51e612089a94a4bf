/*
 * Puts a dictionary in front of another state storage. Writes and deletions go to both, and a read
 * asks the inner storage only for a key that is not remembered. A change made directly in the
 * inner storage therefore stays unseen for remembered keys until ClearCacheOfData is called.
 */
using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>Remembers what was read and written, also a default that came back for a missing key.</summary>
public sealed class StorageStatesCached<T>(IStorageStates<T> storageStates) : IStorageStates<T>, IHandlerClearDataCacheRemote
{
    private readonly IStorageStates<T> _storageStates = storageStates ?? throw new ArgumentNullException(nameof(storageStates));
    private readonly Dictionary<string, T> _values = [];

    public IEnumerable<string>? KeysOfStates => _storageStates.KeysOfStates;

    public void SetState(string key, T value)
    {
        _values[key] = value;
        _storageStates.SetState(key, value);
    }

    /// <summary>
    /// For a missing key, a call with default 1 followed by one with default 2 gives 1 both times
    /// if the inner storage returns the default.
    /// </summary>
    public T GetState(string key, T defaultValue) =>
        _values.TryGetValue(key, out T? known) ? known : _values[key] = _storageStates.GetState(key, defaultValue);

    public void DeleteState(string key)
    {
        _values.Remove(key);
        _storageStates.DeleteState(key);
    }

    /// <summary>
    /// Asks the inner storage, since a remembered default does not mean that the key is stored.
    /// </summary>
    public bool Has(string key) => _storageStates.Has(key);

    /// <summary>
    /// Forgets only the copies; the inner storage keeps its states and is asked again.
    /// </summary>
    public void ClearCacheOfData() => _values.Clear();
}
