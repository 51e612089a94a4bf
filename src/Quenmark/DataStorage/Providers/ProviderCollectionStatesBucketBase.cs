/*
 * Keeps each state in one of several buckets, each of them built around one document. SetState
 * looks for the bucket that holds the id, then for one with room, and opens a new one last.
 * Derived classes make the documents and fill the row through AddBucket. They must add loaded
 * documents in number order, starting from an empty row, because AddBucket assigns the numbers
 * itself.
 */
using System.Collections.Concurrent;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Spreads states over a row of buckets. An id stays in the bucket that holds it.</summary>
public abstract class ProviderCollectionStatesBucketBase<TSavedState, TDocument>(int limitDocumentsCount) : IProviderCollectionStates<TSavedState>
    where TSavedState : class
    where TDocument : IDocumentStored
{
    /// <summary>
    /// The number is kept with the bucket since positions shift after a clean-up. If bucket 2 of 1,
    /// 2 and 3 is removed, the next number is 4, while count plus one would give 3 again.
    /// </summary>
    private readonly List<(int Number, BucketStates<TSavedState, TDocument> States)> _buckets = [];

    /// <summary>After a clean-up, the number of buckets may be one that is in use.</summary>
    private int NextNumber => _buckets.Count == 0 ? 1 : _buckets.Max(static bucket => bucket.Number) + 1;

    public virtual TSavedState? GetState(string id) =>
        _buckets.Select(bucket => bucket.States.GetState(id)).FirstOrDefault(static state => state is not null);

    /// <summary>Null deletes it.</summary>
    public virtual void SetState(string id, TSavedState? state)
    {
        // Must return here: going on could open a new bucket for an id that has no state.
        if (state is null)
        {
            DeleteState(id);
            return;
        }
        // The holder comes first, or an id could end up in two buckets. If buckets 1 and 2 do not
        // hold the id and cannot take it, document 3 is created.
        BucketStates<TSavedState, TDocument> bucket = FindHolder(id)
            ?? _buckets.Find(bucket => bucket.States.CanAddState(id)).States
            ?? AddBucket(CreateNewDocumentBucket(NextNumber));
        bucket.SetState(id, state);
    }

    /// <summary>
    /// An id that no bucket holds is passed over without an error.
    /// </summary>
    public void DeleteState(string id) => FindHolder(id)?.SetState(id, null);

    /// <summary>A copy of all. Where two buckets hold one id, the later one counts.</summary>
    public virtual ConcurrentDictionary<string, TSavedState?> GetStates()
    {
        ConcurrentDictionary<string, TSavedState?> all = new();
        foreach ((string id, TSavedState? state) in _buckets.SelectMany(static bucket => bucket.States.GetStates()))
        {
            all[id] = state;
        }
        return all;
    }

    public virtual void CleanupEmptyBuckets() => _buckets.RemoveAll(static bucket =>
    {
        if (bucket.States.IsEmpty)
        {
            // The last chance to delete it, as the row lets go of the bucket right after.
            bucket.States.Delete();
            return true;
        }
        return false;
    });

    public abstract bool IsLoaded();

    protected abstract TDocument CreateNewDocumentBucket(int indexDocument);

    protected BucketStates<TSavedState, TDocument> AddBucket(TDocument document)
    {
        BucketStates<TSavedState, TDocument> bucket = new(document, limitDocumentsCount);
        // NextNumber is read before the bucket joins the row, so it is the same number that
        // SetState has just used to create the document.
        _buckets.Add((NextNumber, bucket));
        return bucket;
    }

    protected void ClearBuckets() => _buckets.Clear();

    /// <summary>
    /// Without a match, Find gives the default tuple, whose States is null; the callers rely on
    /// that.
    /// </summary>
    private BucketStates<TSavedState, TDocument>? FindHolder(string id) => _buckets.Find(bucket => bucket.States.HasState(id)).States;
}
