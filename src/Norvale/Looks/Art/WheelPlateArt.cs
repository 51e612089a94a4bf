/*
 * Paints a round plate on a darker edge, then a ring with 72 ticks that point inwards from it.
 * Edge and plate are shared PlateArt objects drawn at the same size, and only a shift of the
 * canvas sets them apart.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The letter wheel's paper plate with its compass ring.</summary>
public sealed class WheelPlateArt : Art
{
    private const float EdgeHeight = 6;

    private static readonly Shadow Shadow = new(4, 11, Theme.Ink.Fade(0.26f));
    /// <summary>
    /// Has to stand below Shadow, because static fields are initialized in the order of the text.
    /// </summary>
    private static readonly PlateArt Edge = new() { Top = Theme.PaperEdge, Shadow = Shadow };
    private static readonly PlateArt Plate = new() { Top = Theme.PaperLight, Bottom = Theme.Paper };

    protected override float Margin => EdgeHeight + Shadow.Drop + Shadow.Reach;

    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2, ring = radius - 12;
        // Drawn first and 6 lower, the edge shows only below the plate. The shift is undone before
        // anything else is drawn.
        canvas.Translate(0, EdgeHeight);
        Edge.Draw(canvas, size);
        canvas.Translate(0, -EdgeHeight);
        Plate.Draw(canvas, size);
        using SKPaint paint = new() { IsAntialias = true, Color = Theme.Rgb(0xEBD5A9), Style = SKPaintStyle.Stroke, StrokeWidth = 2 };
        canvas.DrawCircle(radius, radius, ring, paint);
        paint.StrokeCap = SKStrokeCap.Round;
        for (int i = 0; i < 72; i++)
        {
            // Ticks stand 5 degrees apart, so a long one comes every 30.
            bool isLong = i % 6 == 0;
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 36);
            float inner = radius - (isLong ? 22 : 17);
            paint.StrokeWidth = isLong ? 3 : 2;
            canvas.DrawLine(radius + inner * sin, radius - inner * cos, radius + ring * sin, radius - ring * cos, paint);
        }
    }
}
