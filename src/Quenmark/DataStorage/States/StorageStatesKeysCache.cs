using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>Uses other keys inside than outside. <see cref="KeysOfStates"/> tells those inside.</summary>
public sealed class StorageStatesKeysCache<TState>(IStorageStates<TState> storageStates, IKeysCache keysCache) : IStorageStates<TState>
{
    public IEnumerable<string>? KeysOfStates => storageStates.KeysOfStates;

    public void SetState(string key, TState value) => storageStates.SetState(Map(key), value);

    public TState GetState(string key, TState defaultValue) => storageStates.GetState(Map(key), defaultValue);

    public void DeleteState(string key) => storageStates.DeleteState(Map(key));

    public bool Has(string key) => storageStates.Has(Map(key));

    private string Map(string key) => keysCache.GetKey(key)!;
}
