/*
 * Hands out one provider for each id and keeps it, so callers with the same id share one instance.
 * A provider holds only the id and the collection, and looks the document up at each call. That is
 * why a remembered provider still finds the right document after the collection was loaded again.
 */
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>One provider for each id.</summary>
public sealed class FactoryProviderDocumentFromCollection<TDocument>(IProviderCollectionFielded<TDocument> handlerCollectionFielded)
    : IFactoryProviderDocument<TDocument>
    where TDocument : IDocumentStored
{
    private readonly IProviderCollectionFielded<TDocument> _handlerCollectionFielded =
        handlerCollectionFielded ?? throw new ArgumentNullException(nameof(handlerCollectionFielded));
    private readonly Dictionary<string, ProviderDocumentFromCollection<TDocument>> _documentProviders = [];

    public IProviderDocumentStored<TDocument> GetOrCreateDocumentProvider(string id)
    {
        if (!_documentProviders.TryGetValue(id, out ProviderDocumentFromCollection<TDocument>? provider))
        {
            // Remembered and bound in one go, so later callers get a provider that already knows
            // its id.
            provider = _documentProviders[id] = new ProviderDocumentFromCollection<TDocument>(_handlerCollectionFielded);
            provider.BindId(id);
        }
        return provider;
    }
}
