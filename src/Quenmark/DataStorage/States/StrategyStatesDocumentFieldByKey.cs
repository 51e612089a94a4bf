using System.Collections.Concurrent;
using Quenmark.DataStorage.Documents;
using Quenmark.DataStorage.Providers;

namespace Quenmark.DataStorage.States;

/// <summary>Each state is one field of one document.</summary>
public sealed class StrategyStatesDocumentFieldByKey<TState, TDocument>(IProviderDocumentStored<TDocument> providerDocumentStored)
    : IStrategyStatesDocument<TState>
    where TState : class
    where TDocument : IDocumentStored
{
    public bool CanOperate() => providerDocumentStored.IsLoaded();

    public void AddChangeToDocument(string key, TState? state) =>
        (providerDocumentStored.GetDocument() ?? providerDocumentStored.CreateDocument())?.AddFieldChange(key, state);

    /// <summary>A field of another type reads as null.</summary>
    public IDictionary<string, TState?> LoadStates() => new ConcurrentDictionary<string, TState?>(
        (providerDocumentStored.GetDocument()?.GetData() ?? new Dictionary<string, object?>())
            .Select(static field => KeyValuePair.Create(field.Key, field.Value as TState)));
}
