using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Stands for the one document of a file.</summary>
public sealed class ProviderDocumentStoredFile(IFactoryDocumentFileBucket<DocumentStoredFile> factoryDocumentFileBucket, IInternalLogger logger)
    : IProviderDocumentStored<DocumentStoredFile>, ILoader
{
    private const int IndexDocument = 1;

    private DocumentStoredFile? _documentStored;
    private bool _loaded;

    /// <summary>Counts as loaded also after an error: then the document is empty.</summary>
    public void Load()
    {
        _loaded = false;
        _documentStored ??= factoryDocumentFileBucket.Create(IndexDocument);
        try
        {
            _documentStored.Read<object>();
        }
        catch (Exception failure)
        {
            logger.LogException(failure);
        }
        _loaded = true;
    }

    public DocumentStoredFile? GetDocument() => _documentStored;

    public bool IsLoaded() => _loaded;

    /// <summary>The one that loading made.</summary>
    public DocumentStoredFile? CreateDocument() => _documentStored;
}
