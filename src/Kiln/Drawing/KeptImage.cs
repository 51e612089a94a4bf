using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Art painted for one size, in pixels of one scale.</summary>
internal sealed class KeptImage(Vector2 size, float scale, SKImage image)
{
    public Vector2 Size { get; } = size;

    public float Scale { get; } = scale;

    public SKImage Image { get; } = image;

    /// <summary>How many sizes the windows had had when it was last drawn.</summary>
    public int UsedAt { get; set; }
}
