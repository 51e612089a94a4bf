namespace Quenmark.BiAnalytics.Storage;

/// <summary>
/// Lines in numbered files, the buckets. New lines go to the last one, reading and deleting begin with the first. Each line
/// is read once; one that was saved as read counts too.
/// </summary>
public interface IStringsStreamFileProvider
{
    void Initialize();

    /// <summary>The next lines of one bucket; none only when everything is read.</summary>
    /// <param name="possibleByteSizeToReadLines">The line that passes this size is the last.</param>
    /// <param name="bucketId">Where they lie.</param>
    /// <param name="isAllDataRead">No line is left behind them.</param>
    IReadOnlyList<string> StreamRead(int possibleByteSizeToReadLines, out int bucketId, out bool isAllDataRead);

    /// <summary>Saves as many lines as one bucket takes, all or none: a disk needs for one line as long as for many.</summary>
    /// <param name="values">The lines, at least one.</param>
    /// <param name="maxBucketSize">A bucket that is longer gets no further line.</param>
    /// <param name="isRead">Nobody needs to read them. All lines before them must be read then.</param>
    /// <param name="bucketId">Where they went; -1 when they could not be written.</param>
    /// <returns>How many.</returns>
    int StreamSave(ReadOnlySpan<string> values, int maxBucketSize, bool isRead, out int bucketId);

    /// <summary>Deletes the first lines of a bucket, and the bucket when it is empty then. One that is gone already is no error.</summary>
    void StreamDelete(int bucketId, int linesCount);

    void DeleteOldestBucket();
}
