using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Half a sky of clouds. Its inner side swells over the middle, so that two of them close without a gap.</summary>
public sealed class CloudBankArt : Art
{
    public static readonly CloudBankArt Left = new(isMirrored: false);
    public static readonly CloudBankArt Right = new(isMirrored: true);

    /// <summary>How far the largest puff reaches over the middle.</summary>
    public const float Overhang = 150;

    private static readonly (uint Color, float Reach, float Radius)[] Rims = [(0xBFDDEA, 86, 64), (0xDCEEF4, 58, 62), (0xFFFDF7, 28, 60)];

    private readonly bool _isMirrored;

    private CloudBankArt(bool isMirrored) => _isMirrored = isMirrored;

    protected override float Margin => Overhang;

    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        if (_isMirrored)
        {
            canvas.Scale(-1, 1, size.X / 2, 0);
        }
        using SKPaint paint = new() { IsAntialias = true };
        float step = size.Y / MathF.Ceiling(size.Y / 118);
        for (int rim = 0; rim < Rims.Length; rim++)
        {
            (uint color, float reach, float radius) = Rims[rim];
            paint.Color = Theme.Rgb(color);
            for (int i = -1; i * step < size.Y + step; i++)
            {
                // Puffs of uneven size, which no two rims share.
                float swell = MathF.Sin(i * 2.1f + rim * 1.7f);
                canvas.DrawCircle(size.X - 24 + reach * 0.5f + swell * 16, (i + 0.33f * rim) * step, radius + swell * 14, paint);
            }
        }
        canvas.DrawRect(-Overhang, -Overhang, size.X + Overhang - 20, size.Y + 2 * Overhang, paint);
    }
}
