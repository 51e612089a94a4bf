using System.Text;
using Kiln;
using SkiaSharp;

namespace QuenMark.Utils.Helpers;

/// <summary>The cache of web files, and the copies of such files that ship with the program.</summary>
public static class FileHelper
{
    public const string RootFolder = "Cache";

    public static string RootDirectory => Path.Combine(Host.Current.PersistentFolder, RootFolder);

    /// <summary>Makes the folder if it is missing.</summary>
    public static string GetDirectory(params string[] folders) => Directory.CreateDirectory(Path.Combine([RootDirectory, .. folders])).FullName;

    /// <summary>Null for a name that would lead out of the folder: configuration names files too.</summary>
    public static string? FilePath(string name, params string[] folders) => SafePath.Inside(GetDirectory(folders), name);

    /// <summary>Where the packaged copy lies among the packaged files.</summary>
    public static string FilePathLocale(string source, params string[] folders) => Path.Combine([RootFolder, .. folders, source]);

    public static bool HasFile(string name, params string[] folders) => Use(name, folders, static path => path) is not null;

    /// <summary>Null when there is none. A damaged one is deleted, so that it is downloaded again.</summary>
    public static Art? GetTexture(string name, params string[] folders) => Use(name, folders, static path =>
    {
        Art? texture = BitmapArt.TryDecode(File.ReadAllBytes(path));
        if (texture is null)
        {
            File.Delete(path);
        }
        return texture;
    });

    public static string? GetText(string name, params string[] folders) => Use(name, folders, File.ReadAllText);

    public static void SaveFile(byte[] bytes, string name, params string[] folders) =>
        WholeFile.Write(FilePath(name, folders) ?? throw new ArgumentException($"{name} is no name for a file of the cache.", nameof(name)), bytes);

    public static void SaveFile(string text, string name, params string[] folders) => SaveFile(Encoding.UTF8.GetBytes(text), name, folders);

    /// <summary>Only the bare pixels.</summary>
    public static void SaveFile(SKBitmap texture, string name, params string[] folders) => SaveFile(texture.Bytes, name, folders);

    public static void DeleteFile(string name, params string[] folders) => Use(name, folders, static path =>
    {
        File.Delete(path);
        return path;
    });

    /// <summary>A picture that ships with the program, or null.</summary>
    public static Art? GetStreamingAssetsTextureInOneFrame(string name, params string[] folders) =>
        Host.Current.Packaged.LoadArt(Path.Combine([.. folders, name]));

    /// <summary>What somebody else holds, or has closed to the game, counts as not there: the game can do without its cache.</summary>
    private static T? Use<T>(string name, string[] folders, Func<string, T?> use) where T : class
    {
        try
        {
            return FilePath(name, folders) is { } path && File.Exists(path) ? use(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Write($"The cache is no use for {name}. {failure.Message}", LogKind.Warning);
            return null;
        }
    }
}
