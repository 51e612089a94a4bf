/*
 * Checks how names become paths inside a folder, how files are replaced, and how packaged files
 * are found by name. xUnit makes a new instance for each test, so each gets its own temporary
 * folder, which Dispose deletes with all it holds. SafePath.Inside answers null for a refused
 * name.
 */
namespace Kiln.Tests;

public sealed class FileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("kiln-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("back.jpg", true)]
    [InlineData("sub/back.jpg", true)]
    [InlineData("sub/../back.jpg", true)]
    [InlineData("", false)]
    [InlineData(".", false)]
    [InlineData("../other", false)]
    [InlineData("..\\other", false)]
    [InlineData("sub/../../game-other", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("a\0b", false)]
    public void NamesFromOutsideStayInside(string name, bool isInside)
    {
        // The case with game-other leads to a neighbour whose path starts with the same letters as
        // this folder, so comparing beginnings alone would let it in.
        string folder = Path.Combine(_folder, "game");
        Assert.Equal(isInside, SafePath.Inside(folder, name) is not null);
        Assert.Equal(SafePath.Inside(folder, name), SafePath.Inside(folder + "/", name));
    }

    [Fact]
    public async Task AFileIsReplacedWholeOrNotAtAll()
    {
        string path = Path.Combine(_folder, "new", "file");
        WholeFile.Write(path, "first");
        await Assert.ThrowsAsync<IOException>(() => WholeFile.Write(path, static async file =>
        {
            await file.WriteAsync("half"u8.ToArray());
            throw new IOException();
        }));
        Assert.Equal("first", File.ReadAllText(path));
        WholeFile.Write(path, "second"u8);
        Assert.Equal("second", File.ReadAllText(path));
        // The write that failed halfway must leave no partial file beside the real one.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void PackagedFilesAreFoundWithoutTheirEnding()
    {
        PackagedFiles files = new(_folder);
        WholeFile.Write(Path.Combine(_folder, "Settings", "nv.json"), "{}");
        WholeFile.Write(Path.Combine(_folder, "Settings", "nv.svg"), "<svg/>");
        // The svg shares the name, yet the text comes from the json.
        Assert.Equal(("{}", "{}", null, null), (files.ReadText("Settings/nv"), files.ReadText("Settings/nv.json"), files.ReadText("Settings"), files.LoadClip("Settings/nv")));
    }
}
