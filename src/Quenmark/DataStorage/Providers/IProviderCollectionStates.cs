/*
 * Keeps states by id in buckets, which can be cleaned up once they are empty.
 */
using System.Collections.Concurrent;

namespace Quenmark.DataStorage.Providers;

/// <summary>States by id. Null is no state.</summary>
public interface IProviderCollectionStates<TState> where TState : class
{
    TState? GetState(string id);

    void SetState(string id, TState? state);

    /// <summary>
    /// The bucket implementation builds a new dictionary for each call, so adding to it or removing
    /// from it changes nothing in the collection.
    /// </summary>
    ConcurrentDictionary<string, TState?> GetStates();

    bool IsLoaded();

    void CleanupEmptyBuckets();
}
