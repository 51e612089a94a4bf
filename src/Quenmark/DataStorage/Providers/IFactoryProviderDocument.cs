/*
 * Gives the provider for a document id and reuses it on later calls; the document itself need not
 * exist yet.
 */
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

public interface IFactoryProviderDocument<T> where T : IDocumentStored
{
    IProviderDocumentStored<T> GetOrCreateDocumentProvider(string id);
}
