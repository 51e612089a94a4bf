using Quenmark.DataStorage.Storages;

namespace Quenmark.DataStorage.States;

/// <summary>Makes its storage when it is first needed. The guard is asked for everything but a deletion.</summary>
public sealed class StorageStatesSingle<TState>(IFactoryStorageStates<TState> factory, IGuardOperateData? guardOperateData = null) : IStorageStates<TState>
{
    private readonly IFactoryStorageStates<TState> _factory = factory ?? throw new ArgumentNullException(nameof(factory));
    private IStorageStates<TState>? _container;

    public IEnumerable<string>? KeysOfStates => CanRead ? Container.KeysOfStates : null;

    private bool CanRead => guardOperateData?.CanOperateRead() ?? true;

    private IStorageStates<TState> Container => _container ??= _factory.CreateStateContainer();

    public void SetState(string key, TState value)
    {
        if (guardOperateData?.CanOperateWrite() ?? true)
        {
            Container.SetState(key, value);
        }
    }

    public TState GetState(string key, TState defaultValue) => CanRead ? Container.GetState(key, defaultValue) : defaultValue;

    public void DeleteState(string key) => Container.DeleteState(key);

    public bool Has(string key) => CanRead && Container.Has(key);
}
