using Quenmark.BiAnalytics.Configuration;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>
/// All events in the order of their arrival. Each is on disk before it is handed out; the first ones are in memory too, as many
/// as the configuration allows.
/// </summary>
internal sealed class RequestEventsQueueProvider(BiSettings biSettings, RequestEventsQueueStorage storage)
{
    private readonly Queue<RequestEventsQueueEventInfo> _cachedEventsQueue = new();
    private int _cachedEventsQueueCurrentSumSizeInBytes;

    /// <summary>Nothing on disk waits for its turn in memory, so a new event may go there directly.</summary>
    private bool _isAllEventsReadFromStorage;

    public event Action? OnNewEventsAdded;

    private BiConfig Config => biSettings.Config;

    /// <summary>The last one may go over the limit.</summary>
    private bool CanAddEventToQueueCache => _cachedEventsQueueCurrentSumSizeInBytes <= Config.EventsCacheSize;

    public void Initialize()
    {
        storage.Initialize();
        FillQueueCacheFromStorage();
    }

    public void AddEvents(ReadOnlySpan<string> events)
    {
        while (events.Length > 0)
        {
            bool isForCache = _isAllEventsReadFromStorage && CanAddEventToQueueCache;
            int count = storage.StreamSaveNewEvents(events, isForCache, out int bucketId);
            for (int i = 0; i < count && isForCache; i++)
            {
                Enqueue(bucketId, events[i]);
            }
            _isAllEventsReadFromStorage = isForCache;
            events = events[count..];
        }
        OnNewEventsAdded?.Invoke();
    }

    /// <summary>The oldest event, without removing it.</summary>
    public bool TrySeeNextEvent(out RequestEventsQueueEventInfo nextEvent)
    {
        bool hasRoom = _cachedEventsQueue.Count == 0 || Config.EventsCacheSize - _cachedEventsQueueCurrentSumSizeInBytes > Config.BatchSize;
        if (hasRoom && !_isAllEventsReadFromStorage)
        {
            FillQueueCacheFromStorage();
        }
        return _cachedEventsQueue.TryPeek(out nextEvent);
    }

    public bool TryGetNextEvent(out RequestEventsQueueEventInfo nextEvent)
    {
        if (!TrySeeNextEvent(out nextEvent))
        {
            return false;
        }
        _cachedEventsQueue.Dequeue();
        _cachedEventsQueueCurrentSumSizeInBytes -= nextEvent.SizeInBytes;
        return true;
    }

    /// <summary>These events are done with.</summary>
    /// <param name="eventsCountBucketIdMap">How many came from each bucket.</param>
    public void DeleteLastEvents(IReadOnlyDictionary<int, int> eventsCountBucketIdMap)
    {
        foreach ((int bucketId, int count) in eventsCountBucketIdMap)
        {
            storage.StreamDeleteNextEvents(bucketId, count);
        }
    }

    private void FillQueueCacheFromStorage()
    {
        _isAllEventsReadFromStorage = false;
        while (!_isAllEventsReadFromStorage && CanAddEventToQueueCache)
        {
            int room = Config.EventsCacheSize - _cachedEventsQueueCurrentSumSizeInBytes;
            foreach (string line in storage.StreamReadNextEvents(room, out int bucketId, out _isAllEventsReadFromStorage))
            {
                Enqueue(bucketId, line);
            }
        }
    }

    private void Enqueue(int bucketId, string eventData)
    {
        RequestEventsQueueEventInfo added = new(bucketId, eventData);
        _cachedEventsQueue.Enqueue(added);
        _cachedEventsQueueCurrentSumSizeInBytes += added.SizeInBytes;
    }
}
