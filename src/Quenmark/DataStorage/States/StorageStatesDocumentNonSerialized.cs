using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>States as fields of a document, which keeps the objects themselves.</summary>
/// <param name="comparerState">A state equal to the present one is not written. Without it, every state is.</param>
public sealed class StorageStatesDocumentNonSerialized<TState>(
    IEqualityComparer<TState>? comparerState, IStrategyStatesDocument<TState> strategyStatesDocument)
    : IStorageStates<TState?>, IHandlerClearDataCacheRemote
    where TState : class
{
    private IDictionary<string, TState?>? _states;

    public IEnumerable<string>? KeysOfStates => States?.Keys;

    /// <summary>Null while the document is not there.</summary>
    private IDictionary<string, TState?>? States => strategyStatesDocument.CanOperate() ? _states ??= strategyStatesDocument.LoadStates() : null;

    public void SetState(string key, TState? value)
    {
        if (States is not { } states || GetState(key, null) is { } current && comparerState?.Equals(current, value) == true)
        {
            return;
        }
        states[key] = value;
        strategyStatesDocument.AddChangeToDocument(key, value);
    }

    public TState? GetState(string key, TState? defaultValue) => Has(key) ? States![key] : defaultValue;

    public void DeleteState(string key)
    {
        if (States?.Remove(key) == true)
        {
            strategyStatesDocument.AddChangeToDocument(key, null);
        }
    }

    public bool Has(string key) => States?.ContainsKey(key) == true;

    public void ClearCacheOfData() => _states = null;
}
