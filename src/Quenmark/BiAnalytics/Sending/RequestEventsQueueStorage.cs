using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Storage;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>The events on disk. When they take too much room, the oldest go.</summary>
internal sealed class RequestEventsQueueStorage(BiSettings settings, IStringsStreamFileProvider storageStringsStreamFileProvider, string folder)
{
    /// <summary>Each file has a backup, so that all together stay below a megabyte: nobody may ever ask for them.</summary>
    private const int MostBytesWithoutCollector = 400 << 10;

    private int MostBytes => string.IsNullOrEmpty(settings.Config.RequestUrl)
        ? Math.Min(settings.Config.EventsStorageTotalSize, MostBytesWithoutCollector)
        : settings.Config.EventsStorageTotalSize;

    private bool IsStorageFull =>
        Directory.Exists(folder) && new DirectoryInfo(folder).EnumerateFiles().Sum(static file => file.Length) > MostBytes;

    public void Initialize() => storageStringsStreamFileProvider.Initialize();

    /// <returns>How many were saved. The others want another call.</returns>
    public int StreamSaveNewEvents(ReadOnlySpan<string> events, bool isRead, out int bucketId)
    {
        int count = storageStringsStreamFileProvider.StreamSave(events, settings.Config.EventsBucketSize, isRead, out bucketId);
        CheckStorageSizeAndCleanIfNeed();
        return count;
    }

    public void CheckStorageSizeAndCleanIfNeed()
    {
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
