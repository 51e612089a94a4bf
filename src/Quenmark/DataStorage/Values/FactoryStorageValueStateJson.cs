using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Storages;
using Quenmark.Serialization;

namespace Quenmark.DataStorage.Values;

/// <param name="serializerFactory">Makes one for each state.</param>
public sealed class FactoryStorageValueStateJson(IStorage storage, Func<ISerializer> serializerFactory) : IFactoryStorageValueState
{
    public StorageValueState<T, T> CreateProviderState<T>(string key, IInternalLogger logger) where T : class, new() =>
        CreateProviderState<T, T>(key, logger);

    public StorageValueState<T, TReturn> CreateProviderState<T, TReturn>(string key, IInternalLogger logger)
        where T : class, TReturn, new()
        where TReturn : class =>
        new(storage, key, serializerFactory(), logger);
}
