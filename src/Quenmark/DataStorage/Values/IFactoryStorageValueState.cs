using Quenmark.BiAnalytics.Logging;

namespace Quenmark.DataStorage.Values;

public interface IFactoryStorageValueState
{
    StorageValueState<T, T> CreateProviderState<T>(string key, IInternalLogger logger) where T : class, new();

    StorageValueState<T, TReturn> CreateProviderState<T, TReturn>(string key, IInternalLogger logger)
        where T : class, TReturn, new()
        where TReturn : class;
}
