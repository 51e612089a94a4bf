using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Art painted for one size, in pixels of one scale.</summary>
internal sealed class KeptImage(Vector2 size, float scale, SKImage image)
{
    public Vector2 Size { get; } = size;

    public float Scale { get; } = scale;

    public SKImage Image { get; } = image;

    public long Bytes { get; } = image.Info.BytesSize64;

    /// <summary>How many sizes the windows had had when it was last drawn.</summary>
    public int UsedAt { get; set; }

    /// <summary>By the clock of <see cref="LargeImages"/>.</summary>
    public long DrawnAt { get; set; } = LargeImages.Now;
}
