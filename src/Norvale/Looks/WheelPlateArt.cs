/*
 * Paints the plate from back to front with one reused paint: blurred shadow, edge, face, ring and
 * ticks. The radius comes from the width alone, so the size must be square.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The letter wheel's paper plate with its compass ring.</summary>
public sealed class WheelPlateArt : Art
{
    /// <summary>
    /// Room for the shadow: 12 down plus about three times the blur's sigma of 16 makes 60.
    /// </summary>
    protected override float Margin => 60;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        using SKPaint paint = new() { IsAntialias = true, Color = Theme.Rgb(0x1F2A44, 0.34f) };
        using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
        paint.MaskFilter = blur;
        canvas.DrawCircle(radius, radius + 12, radius, paint);
        // Without this reset the edge, face and lines would be blurred too.
        paint.MaskFilter = null;
        paint.Color = Theme.Rgb(0xDDBF8B);
        canvas.DrawCircle(radius, radius + 6, radius, paint);
        paint.Color = Theme.Rgb(0xFFFAED);
        canvas.DrawCircle(radius, radius, radius, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 2;
        paint.Color = Theme.Rgb(0xEBD5A9);
        canvas.DrawCircle(radius, radius, radius - 12, paint);
        // Ticks stand 5 degrees apart from the top, clockwise. Every sixth, at each 30 degrees, is
        // 10 long, the others 5.
        for (int i = 0; i < 72; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 36);
            (float inner, float outer) = (radius - (i % 6 == 0 ? 22 : 17), radius - 12);
            canvas.DrawLine(radius + inner * sin, radius - inner * cos, radius + outer * sin, radius - outer * cos, paint);
        }
    }
}
