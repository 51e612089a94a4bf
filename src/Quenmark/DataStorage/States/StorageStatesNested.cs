namespace Quenmark.DataStorage.States;

/// <summary>A storage for each key, made when it is first asked for.</summary>
public sealed class StorageStatesNested<TState>(IFactoryStorageStates<TState> factory) : IStorageStates<IStorageStates<TState>>
{
    private readonly IFactoryStorageStates<TState> _factory = factory ?? throw new ArgumentNullException(nameof(factory));
    private readonly Dictionary<string, IStorageStates<TState>> _containers = [];

    /// <summary>The keys of all states in all storages, not those of the storages.</summary>
    public IEnumerable<string> KeysOfStates => _containers.Values.SelectMany(static container => container.KeysOfStates ?? []);

    public void SetState(string key, IStorageStates<TState> value) => throw new NotSupportedException();

    /// <summary>The default is not used.</summary>
    public IStorageStates<TState> GetState(string key, IStorageStates<TState> defaultValue) =>
        _containers.TryGetValue(key, out IStorageStates<TState>? container) ? container : _containers[key] = _factory.CreateStateContainer();

    /// <summary>Forgets the storage. What is in it stays.</summary>
    public void DeleteState(string key) => _containers.Remove(key);

    public bool Has(string key) => GetState(key, null!) is not null;
}
