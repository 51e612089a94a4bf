using System.Collections.Concurrent;

namespace Quenmark.DataStorage.Documents;

/// <summary>A document that is one field of a larger one.</summary>
public sealed class DocumentStoredFromBucket<TBucketDocument>(
    TBucketDocument bucketDocumentStored, string id, IEnumerable<KeyValuePair<string, object?>> data) : IDocumentStored
    where TBucketDocument : IDocumentStored
{
    private readonly ConcurrentDictionary<string, object?> _data = new(data);

    public string Id => id;

    public IDictionary<string, object?> GetData() => _data;

    /// <summary>What is set to null stays as an empty field.</summary>
    public void AddFieldChange(string key, object? value)
    {
        _data[key] = value;
        HandOver();
    }

    /// <summary>Empties this document. The others in the bucket stay.</summary>
    public void Delete()
    {
        _data.Clear();
        HandOver();
    }

    /// <summary>The bucket shares the map that this document keeps using.</summary>
    private void HandOver() => bucketDocumentStored.AddFieldChange(id, _data);
}
