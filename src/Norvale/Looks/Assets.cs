using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The icons and typefaces that lie beside the program.</summary>
public static class Assets
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "assets");
    private static readonly ConcurrentDictionary<string, SvgArt> Files = [];
    private static readonly ConcurrentDictionary<(string, float), Art> Icons = [];
    private static readonly ConcurrentDictionary<(string, float, SKColor), Art> TintedIcons = [];

    public static Art Icon(string name, float width = 64) =>
        Icons.GetOrAdd((name, width), static icon => File(icon.Item1).InWidth(icon.Item2));

    /// <summary>For the glyphs that are drawn in ink alone. The others lose their drawing.</summary>
    public static Art Icon(string name, float width, SKColor tint) =>
        TintedIcons.GetOrAdd((name, width, tint), static icon => Icon(icon.Item1, icon.Item2).Tinted(icon.Item3));

    private static SvgArt File(string name) => Files.GetOrAdd(name, static name => new SvgArt(Path.Combine(Folder, "Icons", name + ".svg")));

    /// <summary>The typefaces lie in the resources of a package: an index of paths, offsets and sizes, then the files.</summary>
    public static SKTypeface Typeface(string file)
    {
        Assembly package = Assembly.LoadFrom(Path.Combine(Folder, "Inter.dll"));
        using Stream resources = package.GetManifestResourceStream("!AvaloniaResources")!;
        using BinaryReader reader = new(resources, Encoding.UTF8);
        int indexLength = reader.ReadInt32();
        _ = reader.ReadInt32();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            (string path, int offset, int size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            if (path.EndsWith(file, StringComparison.Ordinal))
            {
                resources.Position = sizeof(int) + indexLength + offset;
                return SKTypeface.FromData(SKData.CreateCopy(reader.ReadBytes(size)));
            }
        }
        throw new FileNotFoundException("No such typeface.", file);
    }
}
