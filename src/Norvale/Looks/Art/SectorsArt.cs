using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>
/// The sectors of the wheel of fortune, the first centred at the top, with the pegs between them that the pointer snaps over.
/// Flat shapes, because they turn in every frame.
/// </summary>
public sealed class SectorsArt : Art
{
    private static readonly SKColor[] Colors =
        [Theme.Paper, Theme.Coral, Theme.Paper, Theme.Sky, Theme.Paper, Theme.Sea, Theme.Paper, Theme.Sun];

    private const float PegRadius = 7, PegInset = 14;

    private static readonly SKColor PegRim = Theme.Rgb(0x38466D);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPaint paint = new() { IsAntialias = true };
        float sweep = 360f / Colors.Length;
        for (int i = 0; i < Colors.Length; i++)
        {
            paint.Color = Colors[i];
            canvas.DrawArc(new SKRect(0, 0, size.X, size.Y), i * sweep - 90 - sweep / 2, sweep, true, paint);
        }
        for (int i = 0; i < Colors.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Colors.Length);
            SKPoint peg = new(size.X / 2 + (size.X / 2 - PegInset) * sin, size.Y / 2 - (size.Y / 2 - PegInset) * cos);
            paint.Color = PegRim;
            canvas.DrawCircle(peg, PegRadius, paint);
            paint.Color = Theme.Paper;
            canvas.DrawCircle(peg - new SKPoint(0.5f, 0.5f), PegRadius - 2.5f, paint);
        }
    }
}
