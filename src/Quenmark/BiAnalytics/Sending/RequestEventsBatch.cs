using System.Text;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>Events that travel together.</summary>
internal sealed class RequestEventsBatch
{
    private readonly Dictionary<int, int> _eventsCountBucketIdMap = [];
    private readonly StringBuilder _text = new("[");

    public bool IsEmpty => _eventsCountBucketIdMap.Count == 0;

    /// <summary>The next event waits for the next batch.</summary>
    public bool IsFull { get; set; }

    /// <summary>The size of the events alone.</summary>
    public int SizeInBytes { get; private set; }

    /// <summary>How many events came from each bucket.</summary>
    public IReadOnlyDictionary<int, int> EventsCountBucketIdMap => _eventsCountBucketIdMap;

    public void Add(RequestEventsQueueEventInfo added, string separator)
    {
        _text.Append(IsEmpty ? "" : separator).Append(added.EventData);
        SizeInBytes += added.SizeInBytes;
        _eventsCountBucketIdMap[added.BucketId] = _eventsCountBucketIdMap.GetValueOrDefault(added.BucketId) + 1;
    }

    /// <summary>As the collector reads it: a JSON list.</summary>
    public string GetClosedJsonBatch() => $"{_text}]";
}
