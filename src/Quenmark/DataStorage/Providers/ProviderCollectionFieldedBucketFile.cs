/*
 * Keeps documents with fields in numbered bucket files. Load fills the buckets through
 * LoaderBucketFiles, while lookup and adding come from the base class. When no bucket has room,
 * the base asks CreateNewDocumentBucket for the next number.
 */
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

public class ProviderCollectionFieldedBucketFile(
    IFactoryDocumentFileBucket<DocumentStoredFile> factoryDocumentBucket, int countBuckets, int limitDocumentsCount, IInternalLogger logger)
    : ProviderCollectionFieldedBucketBase<DocumentStoredFile>(limitDocumentsCount), ILoader
{
    private readonly LoaderBucketFiles _files = new(factoryDocumentBucket, countBuckets, logger);

    /// <summary>Rebuilds all buckets. Documents handed out before no longer belong to the collection.</summary>
    public virtual void Load()
    {
        // Without this, a second load would add each bucket a second time, and lookups would still
        // find the old documents first.
        ClearBuckets();
        _files.Load<Dictionary<string, object?>>(document => AddBucket(document));
    }

    public override bool IsLoaded() => _files.IsLoaded;

    /// <summary>
    /// The document is only made here, not read, so it starts without loaded fields.
    /// </summary>
    protected override DocumentStoredFile CreateNewDocumentBucket(int indexDocument) => _files.Create(indexDocument);
}
