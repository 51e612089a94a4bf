using System.Reflection;
using System.Text;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Typefaces that come inside the library of a package for Avalonia. Its resources are an index of paths, offsets and sizes,
/// then the files.
/// </summary>
public static class FontPackage
{
    public static SKTypeface Load(string library, string file)
    {
        using Stream resources = Assembly.LoadFrom(library).GetManifestResourceStream("!AvaloniaResources")!;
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
