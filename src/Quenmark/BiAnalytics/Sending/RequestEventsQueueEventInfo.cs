using Quenmark.BiAnalytics.Storage;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>An event that waits in memory.</summary>
/// <param name="BucketId">Where its line lies.</param>
internal readonly record struct RequestEventsQueueEventInfo(int BucketId, string EventData)
{
    public int SizeInBytes => EventData.GetSizeInBytes();
}
