/*
 * Fills a pale rounded plate and draws a dotted rounded line inside it, at the same distance from
 * all sides.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Where something could be played that is not there: pale, with a dotted line inside.</summary>
public sealed class ScreenArt : Art
{
    /// <summary>
    /// The dashes are just 0.1 long, and their round caps turn them into dots as wide as the
    /// stroke. With a gap of three dots, one follows every 12.1.
    /// </summary>
    private const float Inner = 12, Dot = 4;

    private static readonly SKColor Face = Theme.Rgb(0xDDF0FB), Line = Theme.Rgb(0x8CC6E8);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPaint face = new() { IsAntialias = true, Color = Face };
        canvas.DrawRoundRect(new SKRect(0, 0, size.X, size.Y), Theme.InsetRadius, Theme.InsetRadius, face);
        using SKPathEffect dots = SKPathEffect.CreateDash([0.1f, 3 * Dot], 0);
        using SKPaint line = new()
        {
            IsAntialias = true,
            Color = Line,
            StrokeWidth = Dot,
            StrokeCap = SKStrokeCap.Round,
            IsStroke = true,
            PathEffect = dots,
        };
        // Inner is both the distance from the sides and the corner radius, so the box must be
        // larger than 24 each way.
        canvas.DrawRoundRect(new SKRect(Inner, Inner, size.X - Inner, size.Y - Inner), Inner, Inner, line);
    }
}
