using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>A picture that fills whatever window there is: what does not fit is cut off on both sides.</summary>
public sealed class LandscapeArt(Art picture) : Art
{
    private Art? _soft;

    /// <summary>Asked at once, because a damaged file shows only then.</summary>
    public override Vector2 NaturalSize { get; } = picture.NaturalSize;

    protected override bool IsDetailed => true;

    /// <summary>Out of focus. Made once, because it is painted once.</summary>
    public Art Soften(float sigma) => _soft ??= Blurred(sigma);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        Vector2 stretch = size / NaturalSize;
        Vector2 whole = NaturalSize * MathF.Max(stretch.X, stretch.Y);
        Vector2 corner = (size - whole) / 2;
        int before = canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        canvas.Translate(corner.X, corner.Y);
        picture.Draw(canvas, whole);
        canvas.RestoreToCount(before);
    }
}
