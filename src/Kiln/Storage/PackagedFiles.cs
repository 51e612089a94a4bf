namespace Kiln;

/// <summary>What ships with the program, found by its path without the ending. Safe to use from any thread.</summary>
public sealed class PackagedFiles(string folder)
{
    private static readonly string[] TextEndings = [".json", ".txt", ".csv"];
    private static readonly string[] PictureEndings = [".svg", ".png", ".jpg", ".webp"];

    public string Folder { get; } = folder;

    /// <summary>A text file, or null.</summary>
    public string? ReadText(string path) => Find(path, TextEndings) is { } file ? File.ReadAllText(file) : null;

    /// <summary>A picture, or null.</summary>
    public Art? LoadArt(string path) => Find(path, PictureEndings) switch
    {
        null => null,
        { } file when file.EndsWith(".svg", StringComparison.Ordinal) => new SvgArt(file),
        { } file => BitmapArt.Load(file),
    };

    /// <summary>The whole path of a file that is there with one of these endings. Paths that leave the folder find nothing.</summary>
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        string whole = Path.GetFullPath(Path.Combine(Folder, path));
        if (!whole.StartsWith(Path.GetFullPath(Folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal))
        {
            return null;
        }
        foreach (string ending in endings)
        {
            if (File.Exists(whole + ending))
            {
                return whole + ending;
            }
        }
        return null;
    }
}
