using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The sectors of the wheel of fortune, the first centred at the top. Flat shapes, because they turn in every frame.</summary>
public sealed class SectorsArt : Art
{
    private static readonly SKColor[] Colors =
        [Theme.Paper, Theme.Coral, Theme.Paper, Theme.Sky, Theme.Paper, Theme.Sea, Theme.Paper, Theme.Sun];

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPaint paint = new() { IsAntialias = true };
        float sweep = 360f / Colors.Length;
        for (int i = 0; i < Colors.Length; i++)
        {
            paint.Color = Colors[i];
            canvas.DrawArc(new SKRect(0, 0, size.X, size.Y), i * sweep - 90 - sweep / 2, sweep, true, paint);
        }
    }
}
