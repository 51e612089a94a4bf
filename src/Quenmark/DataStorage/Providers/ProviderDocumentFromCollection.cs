/*
 * Passes each call to the collection with the bound id and keeps no document of its own. A
 * document that is created later, or replaced by a new load, is therefore found at the next call.
 * BindId has to come first, and binding another id redirects everyone who shares this provider.
 */
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Stands for one document of a collection.</summary>
public sealed class ProviderDocumentFromCollection<T>(IProviderCollectionFielded<T> providerCollectionFielded) : IProviderDocumentStored<T>
    where T : IDocumentStored
{
    private readonly IProviderCollectionFielded<T> _providerCollectionFielded =
        providerCollectionFielded ?? throw new ArgumentNullException(nameof(providerCollectionFielded));

    public string DocumentId { get; private set; } = "";

    public void BindId(string id) => DocumentId = id;

    public T? GetDocument() => _providerCollectionFielded.GetDocument(DocumentId);

    /// <summary>
    /// Does not look for an existing document; StorageDocument asks GetDocument first.
    /// </summary>
    public T CreateDocument() => _providerCollectionFielded.CreateDocumentAndAdd(DocumentId);

    public bool IsLoaded() => _providerCollectionFielded.IsLoaded();
}
