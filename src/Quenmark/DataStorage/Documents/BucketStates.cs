using System.Collections.Concurrent;

namespace Quenmark.DataStorage.Documents;

/// <summary>One document that carries many states, each as a field.</summary>
public sealed class BucketStates<TSaveState, TBucketDocument>
    where TSaveState : class
    where TBucketDocument : IDocumentStored
{
    private readonly TBucketDocument _bucketDocumentStored;
    private readonly ConcurrentDictionary<string, TSaveState?> _states = new();
    private readonly int _limitStatesCount;

    /// <param name="limitStatesCount"><see cref="BucketDocuments{T}.NoLimit"/>, or how many fit in.</param>
    public BucketStates(TBucketDocument bucketDocumentStored, int limitStatesCount)
    {
        (_bucketDocumentStored, _limitStatesCount) = (bucketDocumentStored, limitStatesCount);
        foreach ((string id, object? state) in bucketDocumentStored?.GetData() ?? new Dictionary<string, object?>())
        {
            _states[id] = state as TSaveState;
        }
    }

    public bool IsEmpty => _states.IsEmpty;

    public TSaveState? GetState(string id) => _states.GetValueOrDefault(id);

    /// <summary>Also when the state is of another type, and so reads as null.</summary>
    public bool HasState(string id) => _states.ContainsKey(id);

    /// <summary>The states themselves, not a copy.</summary>
    public ConcurrentDictionary<string, TSaveState?> GetStates() => _states;

    public bool CanAddState(string id) =>
        _limitStatesCount == BucketDocuments<TBucketDocument>.NoLimit || HasState(id) || _states.Count < _limitStatesCount;

    /// <summary>Null removes it. Ask <see cref="CanAddState"/> before.</summary>
    public void SetState(string id, TSaveState? state)
    {
        if (state is null)
        {
            _states.TryRemove(id, out _);
        }
        else
        {
            _states[id] = state;
        }
        _bucketDocumentStored.AddFieldChange(id, state);
    }

    public void Delete()
    {
        _bucketDocumentStored.Delete();
        _states.Clear();
    }
}
