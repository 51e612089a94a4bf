/*
 * Paints a radial glow with a rounded square cut out of its middle, then a ring of strokes that
 * alternate between long and short. Both are measured from half the box's width, so the box is
 * meant to be square. One paint serves both steps, and its shader and style are switched between
 * them.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A short flash around a cell: a glow with strokes. The cell itself stays free, so that its letter can be read.</summary>
public sealed class BurstArt : Art
{
    /// <summary>How much larger than the cell it is.</summary>
    public const float CellsWide = 1.5f;

    /// <summary>
    /// Even, so that long and short strokes still alternate where the ring closes.
    /// </summary>
    private const int Strokes = 12;

    /// <summary>
    /// The long strokes end at 1.26 of the radius and the glow at 1.25, both outside the box.
    /// </summary>
    protected override float Margin => 48;

    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        SKPoint centre = new(radius, radius);
        using SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        // Leaves its shader on the paint. It has to be cleared before the strokes, or they would
        // show the gradient instead of their colors.
        DrawGlow(canvas, paint, centre, radius);
        (paint.Shader, paint.Style) = (null, SKPaintStyle.Stroke);
        for (int i = 0; i < Strokes; i++)
        {
            bool isLong = i % 2 == 0;
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Strokes + 0.26f);
            (float inner, float outer) = isLong ? (0.98f * radius, 1.26f * radius) : (1.04f * radius, 1.16f * radius);
            (paint.Color, paint.StrokeWidth) = isLong ? (Theme.Sun, 6) : (Theme.White, 5);
            canvas.DrawLine(radius + inner * cos, radius + inner * sin, radius + outer * cos, radius + outer * sin, paint);
        }
    }

    private static void DrawGlow(SKCanvas canvas, SKPaint paint, SKPoint centre, float radius)
    {
        SKColor warm = Theme.Rgb(0xFFE08A);
        using SKShader glow = SKShader.CreateRadialGradient(
            centre, radius * 1.25f, [Theme.Rgb(0xFFF3C8, 0.75f), warm.Fade(0.35f), warm.Fade(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        // Half the side of the hole. For a cell of 100 the box is 150 and the radius 75, which
        // gives 60: a hole of 120, a fifth wider than the cell.
        float cell = 1.2f * radius / CellsWide; // it swells as it opens
        canvas.Save();
        using SKRoundRect face = new(new SKRect(centre.X - cell, centre.Y - cell, centre.X + cell, centre.Y + cell), cell * 0.4f);
        // Difference keeps what lies outside the face, so the glow can't cover the letter.
        canvas.ClipRoundRect(face, SKClipOperation.Difference, antialias: true);
        paint.Shader = glow;
        canvas.DrawCircle(centre, radius * 1.25f, paint);
        canvas.Restore();
    }
}
