using Kiln;

namespace Norvale.Tests;

/// <summary>All that ships with the game, each file a link: a test may put others in their place.</summary>
internal sealed class LinkedAssets : IDisposable
{
    public LinkedAssets()
    {
        foreach (string file in Directory.GetFiles(Original, "*", SearchOption.AllDirectories))
        {
            string link = Path.Combine(Files.Folder, Path.GetRelativePath(Original, file));
            Directory.CreateDirectory(Path.GetDirectoryName(link)!);
            File.CreateSymbolicLink(link, file);
        }
    }

    public static string Original { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    public PackagedFiles Files { get; } = new(Directory.CreateTempSubdirectory("packaged-").FullName);

    /// <summary>Takes the link away, and tells where it was.</summary>
    public string Unlink(string name)
    {
        string path = Path.Combine(Files.Folder, name);
        File.Delete(path);
        return path;
    }

    public void Dispose() => Directory.Delete(Files.Folder, recursive: true);
}
