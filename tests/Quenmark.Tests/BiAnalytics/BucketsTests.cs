/*
 * Checks the store that keeps lines in numbered bucket files, with backups beside them, in a
 * temporary folder of its own. Save writes line by line with a limit of 3, Read moves on from
 * where the same store last stopped, and Open makes a new store over the same files, as a restart
 * would. Failures inside the store end up in the logger, which the tests read to see whether there
 * were any.
 */
using Quenmark.BiAnalytics.Storage;
using Quenmark.Tests.DataStorage;

namespace Quenmark.Tests.BiAnalytics;

public sealed class BucketsTests : IDisposable
{
    /// <summary>
    /// Large enough that neither reading nor saving stops for lack of room.
    /// </summary>
    private const int All = 1000;

    private readonly string _folder = Directory.CreateTempSubdirectory("buckets-").FullName;
    private readonly LoggedExceptions _logged = new();

    /// <summary>
    /// Sorted as text, which fits the numbers only while they have one digit: "10" would come
    /// before "2".
    /// </summary>
    private string Names => string.Join(' ', Directory.GetFiles(Place("events")).Select(Path.GetFileName).Order());

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void FullBucketsGetNoFurtherLineAndEmptyOnesGo()
    {
        StringsBucketsStreamFileProviderBackuped buckets = Open();
        Save(buckets, "a", "b", "c");
        Assert.Equal("0 1", Names); // two letters and their line breaks are longer than 3
        buckets = Open("notes");
        // Opening has removed the foreign file, since every file in the folder is listed here.
        Assert.Equal("0 1", Names);
        Assert.Equal("a b of 0", Read(buckets));
        Assert.Equal("c of 1, the last", Read(buckets));
        Save(buckets, "d", "e");
        // "d" joined "c" in bucket 1, but "c" was read before, so reading goes on behind it.
        Assert.Equal("d of 1", Read(buckets));
        buckets.StreamDelete(0, 2);
        buckets.StreamDelete(0, 1); // gone already
        // Takes only "c" from the front of bucket 1; the file stays for the sake of "d".
        buckets.StreamDelete(1, 1);
        Assert.Equal("1 2", Names);
        // A new store starts at the oldest line left, while the old one keeps its own position.
        Assert.Equal("d of 1", Read(Open()));
        Assert.Equal("e of 2, the last", Read(buckets));
        // Bucket 2 holds "e" and its line break, 2 of 3, so "f" still fits; then it is full and
        // the return value tells how many lines were taken.
        Assert.Equal(1, buckets.StreamSave(["f", "g"], 3, isRead: true, out _)); // no room for the other one
        Assert.Equal(2, buckets.StreamSave(["g", "h", "i"], 3, isRead: true, out int bucketId));
        Assert.Equal((3, "g\nh\n"), (bucketId, File.ReadAllText(Place("events/3"))));
        buckets.DeleteOldestBucket();
        buckets.StreamDelete(2, 2);
        buckets.StreamDelete(3, 2);
        Assert.Equal("0", Names); // the numbers start over
        Assert.Empty(_logged.Take());
    }

    [Fact]
    public void ADamagedBucketIsReadFromItsBackupOrLeftOut()
    {
        Save(Open(), "a", "b", "c", "d", "e");
        StringsBucketsStreamFileProviderBackuped buckets = Open();
        File.Delete(Place("events/0"));
        File.Delete(Place("events/1"));
        File.Delete(Place("backups/1"));
        Assert.Equal("a of 0", Read(buckets)); // as it was before its last line
        // Bucket 1 has lost its backup too, so it is skipped instead of ending the reading.
        Assert.Equal("e of 2, the last", Read(buckets));
        File.Delete(Place("events/2"));
        Save(buckets, "f");
        Assert.Equal("f\n", File.ReadAllText(Place("events/2")));
    }

    [Fact]
    public void WhereNothingCanBeWrittenReadingStillEnds()
    {
        StringsBucketsStreamFileProviderBackuped buckets = Open();
        File.Delete(Place("events/0"));
        // A folder with the bucket's name makes the file impossible to open or create.
        Directory.CreateDirectory(Place("events/0"));
        Assert.Equal(" of 0, the last", Read(buckets));
        buckets.StreamSave(["a"], All, isRead: true, out int bucketId);
        // No bucket took the line, and -1 says so.
        Assert.Equal(-1, bucketId);
        Assert.NotEmpty(_logged.Take());
    }

    private static void Save(StringsBucketsStreamFileProviderBackuped buckets, params string[] lines) =>
        Array.ForEach(lines, line => buckets.StreamSave([line], 3, isRead: false, out _));

    private static string Read(StringsBucketsStreamFileProviderBackuped buckets)
    {
        IReadOnlyList<string> lines = buckets.StreamRead(All, out int bucketId, out bool isAll);
        return $"{string.Join(' ', lines)} of {bucketId}{(isAll ? ", the last" : "")}";
    }

    /// <summary>
    /// A foreign file can only be added after an earlier call, because writing it needs the events
    /// folder to exist.
    /// </summary>
    private StringsBucketsStreamFileProviderBackuped Open(string? foreignFile = null)
    {
        if (foreignFile is not null)
        {
            File.WriteAllText(Place($"events/{foreignFile}"), "");
        }
        StringsBucketsStreamFileProviderBackuped buckets = new(Place("events"), Place("temp"), Place("backups"), _logged.Logger);
        buckets.Initialize();
        return buckets;
    }

    private string Place(string name) => Path.Combine(_folder, name);
}
