using System.Collections.Concurrent;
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

    public static SKTypeface Typeface(string file) => FontPackage.Load(Path.Combine(Folder, "Inter.dll"), file);
}
