namespace Quenmark.BiAnalytics.Storage;

/// <summary>Lines in numbered files, the buckets. New lines go to the last, reading and deleting begin with the first.</summary>
public interface IStringsStreamFileProvider
{
    void Initialize();

    IReadOnlyList<string> StreamRead(
        int readFromLine, int possibleByteSizeToReadLines, out int bucketId, out bool isAllEventsReadFromBucket, out bool isAllDataRead);

    /// <param name="value">The line.</param>
    /// <param name="maxBucketSize">A bucket that is longer gets no further line.</param>
    /// <param name="bucketId">Where the line went.</param>
    void StreamSave(string value, int maxBucketSize, out int bucketId);

    void StreamDelete(int linesCount);

    void DeleteOldestBucket(out int oldestBuckId);
}
