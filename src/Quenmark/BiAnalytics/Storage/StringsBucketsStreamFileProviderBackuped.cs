using System.Globalization;
using System.Text;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Storage;

/// <summary>Each bucket is a file with a backup, named by its number. Not thread-safe.</summary>
public sealed class StringsBucketsStreamFileProviderBackuped(
    string bucketsFolderPath, string bucketsTempFolderPath, string bucketsBackupFolderPath, IInternalLogger logger) : IStringsStreamFileProvider
{
    private const int FirstBucketId = 0, UnknownBucketId = -1;

    /// <summary>Never empty after <see cref="Initialize"/>.</summary>
    private readonly SortedList<int, Bucket> _buckets = [];

    private int Oldest => _buckets.Keys[0];

    private int Newest => _buckets.Keys[^1];

    public void Initialize()
    {
        foreach (string path in new[] { bucketsFolderPath, bucketsTempFolderPath, bucketsBackupFolderPath })
        {
            Try(() => Directory.CreateDirectory(path));
        }
        string[] files = [];
        Try(() => files = Directory.GetFiles(bucketsFolderPath));
        foreach (string path in files)
        {
            string name = Path.GetFileName(path);
            if (int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out int id) && name == Name(id))
            {
                Register(id);
            }
            else
            {
                Try(() => File.Delete(path));
            }
        }
        if (_buckets.Count == 0)
        {
            Register(FirstBucketId);
        }
    }

    public IReadOnlyList<string> StreamRead(int possibleByteSizeToReadLines, out int bucketId, out bool isAllDataRead)
    {
        // What is read lies before what is not, so the place is the last bucket with something read.
        int place = _buckets.Count - 1;
        while (place > 0 && _buckets.Values[place].ReadLines == 0)
        {
            place--;
        }
        while (true)
        {
            bucketId = _buckets.Keys[place];
            Bucket bucket = _buckets.Values[place];
            bool isLast = bucketId == Newest;
            IReadOnlyList<string>? lines = TryRead(bucket, possibleByteSizeToReadLines, out bool isAllRead);
            bucket.ReadLines += lines?.Count ?? 0;
            isAllDataRead = isLast && (isAllRead || lines is null);
            if (lines is null)
            {
                Drop(bucketId);
            }
            else if (lines.Count > 0)
            {
                return lines;
            }
            else
            {
                place++;
            }
            if (isAllDataRead)
            {
                return [];
            }
        }
    }

    public int StreamSave(ReadOnlySpan<string> values, int maxBucketSize, bool isRead, out int bucketId)
    {
        FileInfo newest = new(PathOf(Newest));
        long length = newest.Exists ? newest.Length : 0;
        if (length > maxBucketSize)
        {
            Register(Newest + 1);
            length = 0;
        }
        int count = 0;
        do
        {
            length += Encoding.UTF8.GetByteCount(values[count++]) + 1;
        }
        while (count < values.Length && length <= maxBucketSize);
        bucketId = Newest;
        if (!_buckets[bucketId].File.StreamAddLineAndSave(string.Join('\n', values[..count])))
        {
            bucketId = UnknownBucketId;
        }
        else if (isRead)
        {
            _buckets[bucketId].ReadLines += count;
        }
        return count;
    }

    public void StreamDelete(int bucketId, int linesCount)
    {
        if (!_buckets.TryGetValue(bucketId, out Bucket? bucket))
        {
            return;
        }
        bucket.File.StreamDeleteLines(linesCount, out bool isFileEmpty);
        bucket.ReadLines = Math.Max(0, bucket.ReadLines - linesCount);
        if (isFileEmpty && (_buckets.Count > 1 || bucketId != FirstBucketId))
        {
            Drop(bucketId);
        }
    }

    public void DeleteOldestBucket()
    {
        if (_buckets.Count > 1)
        {
            Drop(Oldest);
        }
    }

    private static string Name(int id) => id.ToString(CultureInfo.InvariantCulture);

    private string PathOf(int id) => Path.Combine(bucketsFolderPath, Name(id));

    private void Register(int id)
    {
        string path = PathOf(id);
        _buckets[id] = new Bucket(new TextFileStorage(
            path, Path.Combine(bucketsTempFolderPath, Name(id)), Path.Combine(bucketsBackupFolderPath, Name(id)), logger));
        Try(() => File.AppendAllText(path, ""));
    }

    /// <summary>Numbering starts over when the last bucket is deleted.</summary>
    private void Drop(int id)
    {
        _buckets.Remove(id);
        foreach (string folder in new[] { bucketsFolderPath, bucketsTempFolderPath, bucketsBackupFolderPath })
        {
            Try(() => File.Delete(Path.Combine(folder, Name(id))));
        }
        if (_buckets.Count == 0)
        {
            Register(FirstBucketId);
        }
    }

    /// <summary>Null when neither the file nor its backup can be read.</summary>
    private static IReadOnlyList<string>? TryRead(Bucket bucket, int size, out bool isAllRead)
    {
        try
        {
            return bucket.File.StreamReadLines(bucket.ReadLines, size, out isAllRead);
        }
        catch (Exception)
        {
            try
            {
                return bucket.File.StreamReadLinesBackup(bucket.ReadLines, size, out isAllRead);
            }
            catch (Exception)
            {
                isAllRead = true;
                return null;
            }
        }
    }

    private void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            logger.LogException(failure);
        }
    }

    /// <param name="File">Logs what goes wrong with it.</param>
    private sealed record Bucket(ITextFileStorage File)
    {
        /// <summary>How many of its lines, from the first on, were read.</summary>
        public int ReadLines { get; set; }
    }
}
