/*
 * Draws one vector picture at six sizes and writes the results as PNGs into a single icon file.
 * Run makes the pictures first, because the directory at the front of the file needs the length of
 * each one before any picture is written.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Content.Pictures;

/// <summary>Makes what Windows shows for the program's file: the picture that its window has.</summary>
public static class IconCommand
{
    private static readonly int[] Sizes = [16, 24, 32, 48, 64, 256];

    public static void Run()
    {
        SvgArt art = new(Path.Combine(AssetsFolder.Path, "Icons", "parachute.svg"));
        byte[][] pictures = [.. Sizes.Select(size => Draw(art, size))];
        using BinaryWriter file = new(File.Create(Path.Combine(AssetsFolder.Path, "..", "src", "Norvale.Desktop", "Norvale.ico")));
        file.Write([0, 0, 1, 0, (byte)Sizes.Length, 0]);
        // The pictures begin after 6 bytes of header and 16 for each entry: 6 + 16 * 6 = 102. Each
        // later one begins where the one before it ends.
        int start = 6 + (16 * Sizes.Length);
        foreach ((int size, byte[] picture) in Sizes.Zip(pictures))
        {
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]); // 256 is written as 0
            file.Write(picture.Length);
            file.Write(start);
            start += picture.Length;
        }
        Array.ForEach(pictures, file.Write);
    }

    private static byte[] Draw(Art art, int size)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(size, size));
        art.Draw(surface.Canvas, new Vector2(size));
        using SKImage picture = surface.Snapshot();
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
