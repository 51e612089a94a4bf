using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Other art out of focus. To let blur come and go, fade this over the sharp art: a new sigma means a new picture.</summary>
internal sealed class BlurredArt(Art art, float sigma) : Art
{
    public override Vector2 NaturalSize => art.NaturalSize;

    protected internal override float Margin => art.Margin;

    protected internal override bool IsDetailed => true;

    protected internal override bool IsCropped => art.IsCropped;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        // Beyond its edges the picture goes on with its last pixels, or they would darken.
        SKRect area = new(-Margin, -Margin, size.X + Margin, size.Y + Margin);
        using SKImageFilter blur = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp, null, area);
        using SKPaint paint = new() { ImageFilter = blur };
        art.DrawThrough(canvas, size, paint);
    }
}
