/*
 * Fills the area between a rectangle larger than the window and a rounded one inside it, with a
 * shadow that falls on the scenery.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A paper frame around the whole window, which makes a postcard of the scenery.</summary>
public sealed class PostcardFrameArt : Art
{
    private const float Width = 20, Radius = 40;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPathBuilder builder = new() { FillType = SKPathFillType.EvenOdd };
        // Reaches 20 beyond the window, which keeps the frame's outer edge out of sight.
        builder.AddRect(new SKRect(-Width, -Width, size.X + Width, size.Y + Width));
        // Under the even-odd rule this second shape becomes a hole. In a window 1000 wide it runs
        // from 20 to 980.
        builder.AddRoundRect(new SKRect(Width, Width, size.X - Width, size.Y - Width), Radius, Radius);
        using SKPath frame = builder.Detach();
        Shadows.Normal.Draw(canvas, frame);
        using SKShader shades = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, size.Y), [Theme.PaperLight, Theme.Paper], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { IsAntialias = true, Shader = shades };
        canvas.DrawPath(frame, paint);
    }
}
