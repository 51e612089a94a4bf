/*
 * Paints from back to front: a dark plate, then, clipped to a face that ends above the plate's
 * lower edge, the sky, a low sun's glow, the far ridge and the near ridge. The scenery has fixed
 * coordinates and is stretched sideways to the box, but never in height. One paint is handed
 * through all the steps, and Shaded gives it the next gradient each time.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The face of the play button before a hard level: mountains at dusk, over a night-dark edge.</summary>
public sealed class DuskRidgeArt : Art
{
    private const float EdgeHeight = 10, Radius = Theme.LargeRadius;

    private static readonly SKColor Night = Theme.Rgb(0x1F2A44);

    /// <summary>Drawn for this width; others are stretched.</summary>
    private const float DesignWidth = 440;

    /// <summary>
    /// X runs over DesignWidth, and Y counts down from the top, unscaled. The first and last points
    /// lie on the sides, so that the ridge leaves no gap there.
    /// </summary>
    private static readonly (float X, float Y)[] FarRidge =
        [(0, 70), (40, 44), (70, 66), (110, 30), (160, 74), (200, 60), (250, 96), (320, 82), (360, 98), (400, 60), (440, 84)];

    private static readonly (float X, float Y)[] NearRidge =
        [(0, 96), (30, 84), (80, 106), (130, 90), (190, 112), (260, 104), (320, 116), (380, 94), (420, 108), (440, 100)];

    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float height = size.Y - EdgeHeight;
        using SKPaint paint = new() { IsAntialias = true, Color = Theme.Rgb(0x10182B) };
        // Full height, while the face is shorter by EdgeHeight: the lowest 10 stay visible as the
        // edge.
        canvas.DrawRoundRect(0, 0, size.X, size.Y, Radius, Radius, paint);
        canvas.Save();
        using SKRoundRect face = new(new SKRect(0, 0, size.X, height), Radius);
        canvas.ClipRoundRect(face, antialias: true);
        using SKShader sky = SKShader.CreateLinearGradient(
            default,
            new SKPoint(0, height),
            [Theme.Rgb(0x2C3A63), Theme.Rgb(0x5A4A78), Theme.Rgb(0xB0586A), Night],
            [0, 0.45f, 0.8f, 0.86f],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, size.X, height, Shaded(paint, sky));
        // From here on X is in design units: in a box 880 wide, the sun at 392 lands at 784 and
        // its glow becomes an ellipse.
        canvas.Scale(size.X / DesignWidth, 1);
        using SKShader glow = SKShader.CreateRadialGradient(
            new SKPoint(392, 72), 90, [Theme.Rgb(0xFFE2A0, 0.75f), Theme.Rgb(0xFFC070, 0)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(392, 72, 90, Shaded(paint, glow));
        // The far ridge goes first, so that the near one overlaps it. The numbers 30 and 84 are
        // the Y of each ridge's highest peak, where its gradient begins.
        DrawRidge(canvas, paint, FarRidge, height, 30, Theme.Rgb(0x4A4470), Theme.Rgb(0x8A5470));
        DrawRidge(canvas, paint, NearRidge, height, 84, Theme.Rgb(0x2A3358), Night);
        canvas.Restore();
    }

    private static void DrawRidge(
        SKCanvas canvas, SKPaint paint, (float X, float Y)[] ridge, float height, float top, SKColor upper, SKColor lower)
    {
        using SKPathBuilder builder = new();
        // The two added corners close the ridge along the bottom of the face. The crest reaches
        // down to 116, so the face has to be higher than that.
        builder.AddPoly([.. ridge.Select(static point => new SKPoint(point.X, point.Y)), new(DesignWidth, height), new(0, height)], close: true);
        using SKPath path = builder.Detach();
        using SKShader shade = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, height), [upper, lower], SKShaderTileMode.Clamp);
        canvas.DrawPath(path, Shaded(paint, shade));
    }

    /// <summary>
    /// White is opaque, which matters because the paint's alpha would also dim the gradient.
    /// </summary>
    private static SKPaint Shaded(SKPaint paint, SKShader shader)
    {
        paint.Color = Theme.White;
        paint.Shader = shader;
        return paint;
    }
}
