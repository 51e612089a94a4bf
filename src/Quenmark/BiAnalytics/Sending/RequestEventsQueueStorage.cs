using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Storage;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>The events on disk. When they take too much room, the oldest go.</summary>
internal sealed class RequestEventsQueueStorage(BiSettings settings, IStringsStreamFileProvider storageStringsStreamFileProvider, string folder)
{
    private bool IsStorageFull =>
        new DirectoryInfo(folder).EnumerateFiles().Sum(static file => file.Length) > settings.Config.EventsStorageTotalSize;

    public void Initialize() => storageStringsStreamFileProvider.Initialize();

    public void StreamSaveNewEvent(string eventData, bool isRead, out int bucketId)
    {
        storageStringsStreamFileProvider.StreamSave(eventData, settings.Config.EventsBucketSize, isRead, out bucketId);
        if (IsStorageFull)
        {
            storageStringsStreamFileProvider.DeleteOldestBucket();
        }
    }

    public IReadOnlyList<string> StreamReadNextEvents(int possibleByteSizeToRead, out int bucketId, out bool isAllEventsRead) =>
        storageStringsStreamFileProvider.StreamRead(possibleByteSizeToRead, out bucketId, out isAllEventsRead);

    public void StreamDeleteNextEvents(int bucketId, int eventsCountToDelete) =>
        storageStringsStreamFileProvider.StreamDelete(bucketId, eventsCountToDelete);
}
