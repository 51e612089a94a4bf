namespace Kiln;

/// <summary>
/// What ships with the program. A path may leave out the ending; paths that leave the folder find nothing. Safe to use from
/// any thread.
/// </summary>
public sealed class PackagedFiles(string folder)
{
    private static readonly string[] TextEndings = [".json", ".txt", ".csv"];
    private static readonly string[] PictureEndings = [".svg", ".svg" + SvgArt.RecordingEnding, SvgArt.RecordingEnding, ".png", ".jpg", ".webp"];
    private static readonly string[] SoundEndings = [".opus", ".wav"];

    public string Folder { get; } = folder;

    /// <summary>A text file, or null.</summary>
    public string? ReadText(string path) => Find(path, TextEndings) is { } file ? File.ReadAllText(file) : null;

    public bool HasArt(string path) => Find(path, PictureEndings) is not null;

    /// <summary>A picture, or null.</summary>
    public Art? LoadArt(string path) => Find(path, PictureEndings) switch
    {
        null => null,
        { } file when file.EndsWith(".svg", StringComparison.Ordinal) => new SvgArt(file),
        { } file when file.EndsWith(SvgArt.RecordingEnding, StringComparison.Ordinal) => new SvgArt(file[..^SvgArt.RecordingEnding.Length]),
        { } file => BitmapArt.Load(file),
    };

    public bool HasClip(string path) => Find(path, SoundEndings) is not null;

    /// <summary>A sound, or null.</summary>
    public Clip? LoadClip(string path) => Find(path, SoundEndings) is { } file ? LoadSound(file) : null;

    /// <summary>A short sound that may never be heard, or null. It is read when it first plays.</summary>
    public Clip? FindClip(string path) => Find(path, SoundEndings) is { } file ? new LazyClip(() => LoadSound(file)) : null;

    /// <summary>The whole path of a file that is there with one of these endings, or null.</summary>
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        if (SafePath.Inside(Folder, path) is not { } whole)
        {
            return null;
        }
        foreach (string ending in endings)
        {
            string file = whole.EndsWith(ending, StringComparison.Ordinal) ? whole : whole + ending;
            if (File.Exists(file))
            {
                return file;
            }
        }
        return null;
    }

    private static Clip LoadSound(string file) =>
        file.EndsWith(".opus", StringComparison.Ordinal) ? OpusClip.Load(file) : WavClip.Load(file);
}
