using Quenmark.DataStorage.Providers;

namespace Quenmark.DataStorage.States;

/// <summary>Each state is one entry of a collection.</summary>
public sealed class StrategyStatesDocumentCollection<TState>(IProviderCollectionStates<TState> providerCollectionStates) : IStrategyStatesDocument<TState>
    where TState : class
{
    public bool CanOperate() => providerCollectionStates.IsLoaded();

    public void AddChangeToDocument(string key, TState? state) => providerCollectionStates.SetState(key, state);

    public IDictionary<string, TState?> LoadStates() => providerCollectionStates.GetStates();
}
