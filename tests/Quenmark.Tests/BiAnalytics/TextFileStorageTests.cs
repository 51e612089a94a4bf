/*
 * Exercises a line file that keeps a main, a temporary and a backup copy, using real files in a
 * temporary folder. The tests add, read and delete lines through the storage, then compare its
 * answers with the bytes on disk and with the exceptions it logged. The folder is made anew for
 * each test and removed afterwards.
 */
using Quenmark.BiAnalytics.Storage;
using Quenmark.Tests.DataStorage;

namespace Quenmark.Tests.BiAnalytics;

public sealed class TextFileStorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lines-").FullName;
    private readonly LoggedExceptions _logged = new();
    private readonly TextFileStorage _file;

    public TextFileStorageTests() => _file = new TextFileStorage(Place("main"), Place("temp"), Place("backup"), _logged.Logger);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void LinesComeAndGoAndTheStateBeforeIsKept()
    {
        foreach (string line in new[] { "one", "two ж", "three" })
        {
            _file.StreamAddLineAndSave(line);
        }
        Assert.Equal("one\ntwo ж\nthree\n"u8, File.ReadAllBytes(Place("main")));
        // The backup lags one save behind, so it lacks the line added last.
        Assert.Equal(["one", "two ж"], _file.StreamReadLinesBackup(0, 1000, out _));
        _file.StreamDeleteLines(1, out bool isEmpty);
        Assert.False(isEmpty);
        Assert.Equal(["two ж", "three"], _file.StreamReadLines(0, 1000, out bool isAll));
        Assert.True(isAll);
        // Asking to delete more lines than the two left is allowed and empties the file.
        _file.StreamDeleteLines(5, out isEmpty);
        Assert.True(isEmpty);
        Assert.Empty(_file.StreamReadLines(0, 1000, out _));
        Assert.Empty(_logged.Take());
    }

    /// <summary>
    /// The line that reaches the limit is still returned, so size 0 gives "a" and size 2 gives
    /// "a,b". A start past the end gives nothing and counts as all read.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "a", false)]
    [InlineData(1, 2, "b,c", true)]
    [InlineData(0, 1, "a", false)]
    [InlineData(0, 2, "a,b", false)]
    [InlineData(9, 100, "", true)]
    public void ReadingStopsWithTheLineThatPassesTheSize(int from, int size, string lines, bool isAll)
    {
        File.WriteAllText(Place("main"), "a\nb\nc\n");
        Assert.Equal((lines, isAll), (string.Join(',', _file.StreamReadLines(from, size, out bool isAllRead)), isAllRead));
    }

    [Fact]
    public void OnlyAMissingFileIsNotWorthALine()
    {
        Assert.Throws<FileNotFoundException>(() => _file.StreamReadLines(0, 1, out _));
        Assert.Empty(_logged.Take());
        // A folder in the file's place makes every access fail. Reading logs and throws; adding
        // and deleting only log, which makes three entries.
        Directory.CreateDirectory(Place("main"));
        Assert.ThrowsAny<Exception>(() => _file.StreamReadLines(0, 1, out _));
        _file.StreamAddLineAndSave("lost");
        _file.StreamDeleteLines(1, out bool isEmpty);
        Assert.Equal((3, true), (_logged.Take().Length, isEmpty));
    }

    private string Place(string name) => Path.Combine(_folder, name);
}
