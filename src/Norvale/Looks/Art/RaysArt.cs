/*
 * Lays a soft round glow first and a fan of wedges over it, both fading to nothing outwards. The
 * wedges form one path under one gradient around the centre, so they fade alike. A count of zero
 * leaves just the glow.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Light that bursts from behind something worth having.</summary>
public sealed class RaysArt(int count = 16, float strength = 0.2f) : Art
{
    private static readonly SKColor Warm = Theme.Rgb(0xFFE7A8);

    /// <summary>It is large and soft: its image serves in any motion.</summary>
    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        // Taken from the width alone, so the box should be square.
        float radius = size.X / 2;
        SKPoint centre = new(radius, radius);
        SKColor glow = Theme.Rgb(0xFFD67A);
        using SKShader soft = SKShader.CreateRadialGradient(
            centre, radius * 0.8f, [Warm.Fade(0.5f), glow.Fade(0.2f), glow.Fade(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { IsAntialias = true, Shader = soft };
        canvas.DrawCircle(centre, radius * 0.8f, paint);

        using SKPathBuilder builder = new();
        for (int i = 0; i < count; i++)
        {
            // Each wedge takes half of its share of the circle: with 16 rays a share is 22.5
            // degrees and a wedge 11.25, and the gaps are as wide.
            builder.AddPoly([centre, Rim(i - 0.25f), Rim(i + 0.25f)], close: true);
        }
        using SKPath rays = builder.Detach();
        using SKShader fading = SKShader.CreateRadialGradient(
            centre, radius, [Theme.Rgb(0xFFF0C4, strength), Warm.Fade(strength * 0.7f), Warm.Fade(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        paint.Shader = fading;
        canvas.DrawPath(rays, paint);

        // Part 0 is the top, and parts count clockwise.
        SKPoint Rim(float part)
        {
            (float sin, float cos) = MathF.SinCos(part * MathF.Tau / count);
            return new SKPoint(radius + radius * sin, radius - radius * cos);
        }
    }
}
