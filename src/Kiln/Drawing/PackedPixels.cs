using SkiaSharp;

namespace Kiln;

/// <summary>
/// An image in less memory: runs of equal pixels are counted. What is painted of shapes and gradients shrinks to a sixth that
/// way, clouds to a twentieth, and is whole again within a millisecond or two.
/// </summary>
internal sealed class PackedPixels
{
    /// <summary>For fewer equal pixels, counting them is not worth the time.</summary>
    private const int ShortestRun = 4;

    private readonly SKImageInfo _info;

    /// <summary>Either a count and one color, or a count below zero and as many colors.</summary>
    private readonly int[] _pieces;

    public PackedPixels(SKImage image)
    {
        _info = image.Info;
        using SKPixmap pixmap = image.PeekPixels();
        ReadOnlySpan<int> pixels = pixmap.GetPixelSpan<int>();
        List<int> pieces = [];
        int single = 0; // pixels before this one that belong to no run
        while (single < pixels.Length)
        {
            int color = pixels[single];
            int run = pixels[single..].IndexOfAnyExcept(color) is >= 0 and var end ? end : pixels.Length - single;
            if (run >= ShortestRun || run == pixels.Length - single)
            {
                AddSingles(pieces, pixels[..single]);
                pieces.Add(run);
                pieces.Add(color);
                pixels = pixels[(single + run)..];
                single = 0;
            }
            else
            {
                single += run;
            }
        }
        _pieces = [.. pieces];
    }

    public long Bytes => _pieces.Length * sizeof(int);

    public SKImage Unpack()
    {
        using SKSurface surface = SKSurface.Create(_info);
        using SKPixmap pixmap = surface.PeekPixels();
        Span<int> pixels = pixmap.GetPixelSpan<int>();
        for (int i = 0; i < _pieces.Length;)
        {
            int count = Math.Abs(_pieces[i]);
            if (_pieces[i] > 0)
            {
                pixels[..count].Fill(_pieces[i + 1]);
                i += 2;
            }
            else
            {
                _pieces.AsSpan(i + 1, count).CopyTo(pixels);
                i += 1 + count;
            }
            pixels = pixels[count..];
        }
        return surface.Snapshot();
    }

    private static void AddSingles(List<int> pieces, ReadOnlySpan<int> pixels)
    {
        if (pixels.Length > 0)
        {
            pieces.Add(-pixels.Length);
            pieces.AddRange(pixels);
        }
    }
}
