/*
 * Draws the left tail, the same tail mirrored for the right, then the band over both, and seams if
 * wanted. The tails scale with the height of the ribbon, while the seams and the band's corner
 * radius stay fixed.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A cloth band whose ends fold back behind it. They lie outside its box.</summary>
public sealed class RibbonArt(Tone tone) : Art
{
    private static readonly Shadow TailShadow = new(3, 5, Theme.Ink.Fade(0.24f));

    /// <summary>The band in proportion to the large ribbon of dialogs.</summary>
    private const float LargeHeight = 96;

    private readonly PlateArt _band = new() { Top = tone.Top, Bottom = tone.Bottom, Radius = 14, Shadow = Shadows.Normal };

    /// <summary>
    /// The tails don't follow the tone given to the constructor, so a ribbon in another tone needs
    /// this and FoldColor set too.
    /// </summary>
    public SKColor TailColor { get; init; } = Theme.Rgb(0xCF4525);

    public SKColor FoldColor { get; init; } = Theme.Rgb(0x8E2A13);

    public bool HasSeams { get; init; } = true;

    /// <summary>
    /// Room for the tails, which reach out by half the ribbon's height.
    /// </summary>
    protected override float Margin => 76;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        // 1 for a height of 96. At 48 it is 0.5, and a tail reaches out 24 instead of 48.
        float unit = size.Y / LargeHeight;
        DrawTail(canvas, size, unit);
        canvas.Save();
        // Mirrors around the middle of the box, so DrawTail only has to know the left side.
        canvas.Scale(-1, 1, size.X / 2, 0);
        DrawTail(canvas, size, unit);
        canvas.Restore();
        _band.Draw(canvas, size);
        if (HasSeams)
        {
            DrawSeam(canvas, 9, size.X);
            DrawSeam(canvas, size.Y - 9, size.X);
        }
    }

    /// <summary>The left one.</summary>
    private void DrawTail(SKCanvas canvas, Vector2 size, float unit)
    {
        // The tail hangs lower than the band by drop and runs under it by fold. The folded
        // triangle joins the two, and begins 3 above the band's lower edge so that no gap shows.
        float drop = 18 * unit, fold = 14 * unit, reach = 48 * unit, cut = 20 * unit;
        using SKPath tail = Polygon(
            new(fold, drop), new(-reach, drop), new(-reach + cut, size.Y / 2 + drop), new(-reach, size.Y + drop), new(fold, size.Y + drop));
        using SKPath folded = Polygon(new(0, size.Y - 3), new(fold, size.Y + drop), new(fold, size.Y - 3));
        using SKPaint paint = new() { IsAntialias = true, Color = TailColor };
        TailShadow.Draw(canvas, tail);
        canvas.DrawPath(tail, paint);
        paint.Color = FoldColor;
        canvas.DrawPath(folded, paint);
    }

    private static void DrawSeam(SKCanvas canvas, float y, float width) =>
        Dots.Draw(canvas, new SKPoint(16, y), new SKPoint(width - 16, y), Theme.White.Fade(0.45f), 2.5f, 9, 8);

    /// <summary>
    /// The caller owns the path and disposes it.
    /// </summary>
    private static SKPath Polygon(params SKPoint[] points)
    {
        using SKPathBuilder path = new();
        path.AddPoly(points, close: true);
        return path.Detach();
    }
}
