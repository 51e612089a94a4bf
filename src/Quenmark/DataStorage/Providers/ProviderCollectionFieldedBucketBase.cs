using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Spreads documents over a row of buckets, and opens the next one when all are full.</summary>
public abstract class ProviderCollectionFieldedBucketBase<TDocument>(int limitDocumentsCount)
    : IProviderCollectionFielded<DocumentStoredFromBucket<TDocument>>
    where TDocument : IDocumentStored
{
    private readonly List<BucketDocuments<TDocument>> _buckets = [];

    public virtual DocumentStoredFromBucket<TDocument>? GetDocument(string id) =>
        _buckets.Select(bucket => bucket.GetDocument(id)).FirstOrDefault(static document => document is not null);

    /// <summary>An id that is held already is not looked for.</summary>
    public virtual DocumentStoredFromBucket<TDocument> CreateDocumentAndAdd(string id)
    {
        BucketDocuments<TDocument> free = _buckets.Find(static bucket => bucket.CanAddDocument())
            ?? AddBucket(CreateNewDocumentBucket(_buckets.Count + 1));
        return free.CreateDocumentAndAdd(id);
    }

    public abstract bool IsLoaded();

    protected abstract TDocument CreateNewDocumentBucket(int indexDocument);

    protected BucketDocuments<TDocument> AddBucket(TDocument document)
    {
        BucketDocuments<TDocument> bucket = new(document, limitDocumentsCount);
        _buckets.Add(bucket);
        return bucket;
    }

    protected void ClearBuckets() => _buckets.Clear();
}
