/*
 * Strokes a line or any path with a dash pattern. The overloads build on each other: the shortest
 * fills in the ticket's look, the next turns two points into a path, and the last one draws.
 */
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Dotted and dashed lines, as on tickets and seams.</summary>
public static class Dots
{
    /// <summary>A row of dots, 12 apart.</summary>
    public static void Draw(SKCanvas canvas, SKPoint from, SKPoint to) => Draw(canvas, from, to, Theme.PaperEdge, 3, 1, 11);

    public static void Draw(SKCanvas canvas, SKPoint from, SKPoint to, SKColor color, float width, float length, float gap)
    {
        using SKPathBuilder line = new();
        line.MoveTo(from);
        line.LineTo(to);
        using SKPath path = line.Detach();
        Draw(canvas, path, color, width, length, gap);
    }

    /// <summary>
    /// Round caps add half the width to both ends of a dash: length 1 at width 3 becomes a dot 4
    /// long, and a gap of 11 shows as 8.
    /// </summary>
    public static void Draw(SKCanvas canvas, SKPath path, SKColor color, float width, float length, float gap)
    {
        using SKPathEffect dashes = SKPathEffect.CreateDash([length, gap], 0);
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            PathEffect = dashes,
        };
        canvas.DrawPath(path, paint);
    }
}
