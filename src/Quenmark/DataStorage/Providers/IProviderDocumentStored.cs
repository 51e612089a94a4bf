using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Stands for one document, which may not be there yet.</summary>
public interface IProviderDocumentStored<TDocument> where TDocument : IDocumentStored
{
    TDocument? GetDocument();

    bool IsLoaded();

    TDocument? CreateDocument();
}
