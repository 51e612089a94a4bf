/*
 * Draws a star-shaped disc with a shadow and, above a certain size, a dashed ring inside it. Paint
 * sets the rim's points around the middle, closes them into one path and uses it for the shadow
 * first, then for the fill. The middle's height also comes from the width, so the size has to be
 * square.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A round price sticker with a toothed rim.</summary>
public sealed class StickerArt : Art
{
    private const int Teeth = 14;

    protected override float Margin => Shadows.Small.Drop + Shadows.Small.Reach;

    /// <summary>It stands at an angle, where only its image is cheap.</summary>
    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        (float middle, float radius) = (size.X / 2, size.X / 2 - 3);
        SKPoint[] rim = new SKPoint[2 * Teeth];
        for (int i = 0; i < rim.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / Teeth);
            // Even points are tips, odd ones valleys. At a width of 100 the radius is 47 and the
            // valleys lie at about 41.4.
            float reach = radius * (i % 2 == 0 ? 1 : 0.88f);
            rim[i] = new SKPoint(middle + reach * cos, middle + reach * sin);
        }
        using SKPathBuilder builder = new();
        builder.AddPoly(rim, close: true);
        using SKPath star = builder.Detach();
        Shadows.Small.Draw(canvas, star);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = Theme.DeepCoral,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 6,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // Half of the stroke's 6 falls outside the path, into the 3 that the radius left free.
        canvas.DrawPath(star, paint);
        if (size.X > 90)
        {
            // 0.84 keeps the ring inside the valleys at 0.88.
            DrawRing(canvas, middle, radius * 0.84f);
        }
    }

    private static void DrawRing(SKCanvas canvas, float middle, float radius)
    {
        using SKPathEffect dashes = SKPathEffect.CreateDash([5, 5], 0);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = Theme.White.Fade(0.6f),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2,
            PathEffect = dashes,
        };
        canvas.DrawCircle(middle, middle, radius, paint);
    }
}
