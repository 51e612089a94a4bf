using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Lies over something round and flat and gives it depth. It stays where it is while that turns below it.</summary>
public sealed class RoundLightArt : Art
{
    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        SKColor shade = Theme.Rgb(0x8A4B1C);
        using SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(radius, radius),
            radius,
            [Theme.White.Fade(0.18f), Theme.White.Fade(0), shade.Fade(0), shade.Fade(0.16f)],
            [0.1f, 0.5f, 0.88f, 1],
            SKShaderTileMode.Clamp);
        using SKPaint paint = new() { IsAntialias = true, Shader = light };
        canvas.DrawCircle(radius, radius, radius, paint);
    }
}
