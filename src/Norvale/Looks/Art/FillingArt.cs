using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>What fills a progress bar: sea water with a light on it.</summary>
public sealed class FillingArt : Art
{
    private static readonly PlateArt Water = new() { Top = Theme.Rgb(0x35BDB5), Bottom = Theme.Sea };

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        Water.Draw(canvas, size);
        if (size.X > 24)
        {
            using SKPaint paint = new() { IsAntialias = true, Color = Theme.White.Fade(0.4f) };
            canvas.DrawRoundRect(8, 4, size.X - 16, 4, 2, 2, paint);
        }
    }
}
