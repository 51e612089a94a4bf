/*
 * Paints a radial glow and, over it, twelve strokes that alternate between long yellow and short
 * white ones. All lengths are shares of half the width, and some exceed it, so the drawing spills
 * over its size into the margin. One paint serves both steps: it loses the glow's shader before
 * the strokes, which would otherwise not show their own colors.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A short flash: a glow with strokes around it.</summary>
public sealed class BurstArt : Art
{
    private const int Strokes = 12;

    /// <summary>
    /// The glow spills over by a quarter of the radius, so 48 holds it up to a width of 384.
    /// </summary>
    protected override float Margin => 48;

    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        SKPoint centre = new(radius, radius);
        SKColor warm = Theme.Rgb(0xFFE08A);
        using SKShader glow = SKShader.CreateRadialGradient(
            centre, radius * 1.25f, [Theme.Rgb(0xFFF3C8, 0.75f), warm.Fade(0.35f), warm.Fade(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { IsAntialias = true, Shader = glow, StrokeCap = SKStrokeCap.Round };
        canvas.DrawCircle(centre, radius * 1.25f, paint);
        (paint.Shader, paint.Style) = (null, SKPaintStyle.Stroke);
        for (int i = 0; i < Strokes; i++)
        {
            bool isLong = i % 2 == 0;
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Strokes + 0.26f);
            (float inner, float outer) = isLong ? (0.92f * radius, 1.22f * radius) : (radius, 1.12f * radius);
            (paint.Color, paint.StrokeWidth) = isLong ? (Theme.Sun, 6) : (Theme.White, 5);
            canvas.DrawLine(radius + inner * cos, radius + inner * sin, radius + outer * cos, radius + outer * sin, paint);
        }
    }
}
