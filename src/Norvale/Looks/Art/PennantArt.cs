/*
 * Builds one outline and uses it three times: for the shadow, for a widened paper shape and for
 * the colored cloth on top, which leaves the paper showing as a rim.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A cloth pennant with notched ends and a paper rim.</summary>
public sealed class PennantArt(SKColor top, SKColor bottom) : Art
{
    private const float Rim = 5, Notch = 24, Bend = 10;

    protected override float Margin => Shadows.Normal.Drop + Shadows.Normal.Reach;

    /// <summary>It flies and stands askew.</summary>
    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPathBuilder builder = new();
        builder.MoveTo(0, 0);
        // A quadratic curve reaches half way to its control point, so a Bend of 10 lifts the
        // middle by 5. The lower edge rises equally, which keeps the height even.
        builder.QuadTo(size.X / 2, -Bend, size.X, 0);
        builder.LineTo(size.X - Notch, size.Y / 2);
        builder.LineTo(size.X, size.Y);
        builder.QuadTo(size.X / 2, size.Y - Bend, 0, size.Y);
        builder.LineTo(Notch, size.Y / 2);
        builder.Close();
        using SKPath cloth = builder.Detach();
        Shadows.Normal.Draw(canvas, cloth);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = Theme.PaperLight,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2 * Rim,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // A stroke lies half on each side of its line, so twice Rim adds 5 outside. The inner half
        // disappears under the cloth.
        canvas.DrawPath(cloth, paint);
        using SKShader shades = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, size.Y), [top, bottom], SKShaderTileMode.Clamp);
        (paint.Style, paint.Shader) = (SKPaintStyle.Fill, shades);
        canvas.DrawPath(cloth, paint);
    }
}
