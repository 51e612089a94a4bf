using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Rays around something round, out to the edges of the screen. One flat color: so much of the screen may turn in every frame only if it costs little.</summary>
/// <param name="hole">Width of what covers the middle.</param>
public sealed class SunburstArt(float hole) : Art
{
    private const int Rays = 16;

    private static readonly SKColor Light = Theme.Rgb(0xFFF0C4, 0.055f);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPathBuilder builder = new();
        for (int i = 0; i < Rays; i++)
        {
            builder.AddPoly([At(i - 0.25f, hole / 2), At(i - 0.25f, size.X / 2), At(i + 0.25f, size.X / 2), At(i + 0.25f, hole / 2)], close: true);
        }
        using SKPath rays = builder.Detach();
        using SKPaint paint = new() { IsAntialias = true, Color = Light };
        canvas.DrawPath(rays, paint);

        SKPoint At(float ray, float radius)
        {
            (float sin, float cos) = MathF.SinCos(ray * MathF.Tau / Rays);
            return new SKPoint(size.X / 2 + radius * sin, size.Y / 2 - radius * cos);
        }
    }
}
