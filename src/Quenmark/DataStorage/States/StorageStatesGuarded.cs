using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>Asks at every call; only the keys are always told. Without a guard everything is allowed.</summary>
public sealed class StorageStatesGuarded<TState>(IStorageStates<TState> storageStates, IGuardOperateData? guardOperateData) : IStorageStates<TState>
{
    public IEnumerable<string>? KeysOfStates => storageStates.KeysOfStates;

    private bool CanRead => guardOperateData?.CanOperateRead() ?? true;

    private bool CanWrite => guardOperateData?.CanOperateWrite() ?? true;

    public void SetState(string key, TState value)
    {
        if (CanWrite)
        {
            storageStates.SetState(key, value);
        }
    }

    public TState GetState(string key, TState defaultValue) => CanRead ? storageStates.GetState(key, defaultValue) : defaultValue;

    public void DeleteState(string key)
    {
        if (CanWrite)
        {
            storageStates.DeleteState(key);
        }
    }

    public bool Has(string key) => CanRead && storageStates.Has(key);
}
