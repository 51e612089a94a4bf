using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Every second bulb around the rim of the wheel of fortune, shining.</summary>
/// <param name="place">0 or 1: which half of them.</param>
/// <param name="glow">How far they shine; 0 is a bulb that is off.</param>
public sealed class BulbsArt(SKColor color, int place, float glow) : Art
{
    private const int Count = 16;
    private const float RimWidth = 13, Radius = 6.5f;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPaint bulb = new() { IsAntialias = true, Color = color };
        using SKPaint light = new() { IsAntialias = true, Color = color.Fade(0.7f) };
        using SKMaskFilter? soft = glow > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, glow) : null;
        light.MaskFilter = soft;
        float radius = size.X / 2, ring = radius - RimWidth;
        for (int i = place; i < Count; i += 2)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Count);
            SKPoint centre = new(radius + ring * sin, radius - ring * cos);
            if (glow > 0)
            {
                canvas.DrawCircle(centre, Radius + glow / 2, light);
            }
            canvas.DrawCircle(centre, Radius, bulb);
        }
    }
}
