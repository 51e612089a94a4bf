/*
 * Finds documents by id and adds new ones; null from the lookup means that none has that id.
 */
namespace Quenmark.DataStorage.Providers;

/// <summary>Documents by id.</summary>
public interface IProviderCollectionFielded<TDocument>
{
    TDocument? GetDocument(string id);

    /// <summary>
    /// Ask GetDocument first: an implementation need not check whether the id is taken.
    /// </summary>
    TDocument CreateDocumentAndAdd(string id);

    bool IsLoaded();
}
