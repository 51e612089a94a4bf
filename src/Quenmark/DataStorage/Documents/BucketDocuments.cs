namespace Quenmark.DataStorage.Documents;

/// <summary>One document that carries many small ones, each as a field.</summary>
public sealed class BucketDocuments<TBucketDocument> where TBucketDocument : IDocumentStored
{
    /// <summary>Takes any number of documents.</summary>
    public const int NoLimit = -1;

    private readonly TBucketDocument _bucketDocumentStored;
    private readonly Dictionary<string, DocumentStoredFromBucket<TBucketDocument>> _documentsMap = [];
    private readonly int _limitDocumentsCount;

    public BucketDocuments(TBucketDocument bucketDocumentStored, int limitDocumentsCount)
    {
        (_bucketDocumentStored, _limitDocumentsCount) = (bucketDocumentStored, limitDocumentsCount);
        foreach ((string id, object? fields) in bucketDocumentStored?.GetData() ?? new Dictionary<string, object?>())
        {
            // Whatever has another form is a document without fields.
            Add(id, fields as Dictionary<string, object?> ?? []);
        }
    }

    public DocumentStoredFromBucket<TBucketDocument>? GetDocument(string id) => _documentsMap.GetValueOrDefault(id);

    public bool CanAddDocument() => _limitDocumentsCount == NoLimit || _documentsMap.Count < _limitDocumentsCount;

    /// <summary>The bucket knows of it with its first field.</summary>
    public DocumentStoredFromBucket<TBucketDocument> CreateDocumentAndAdd(string id) => Add(id, []);

    private DocumentStoredFromBucket<TBucketDocument> Add(string id, Dictionary<string, object?> fields) =>
        _documentsMap[id] = new DocumentStoredFromBucket<TBucketDocument>(_bucketDocumentStored, id, fields);
}
