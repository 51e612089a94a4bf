/*
 * Draws a row of upright stripes in two alternating colors, each ending in a darker half disc
 * below the box. The shadow of the whole cloth goes first, so that the stripes cover its upper
 * part.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The shop's striped awning, as wide as the window. Its scallops hang below its box.</summary>
public sealed class AwningArt : Art
{
    private const float StripeWidth = 72;

    private static readonly Shadow Shadow = new(10, 13, Theme.Ink.Fade(0.3f));

    protected override float Margin => StripeWidth / 2 + Shadow.Drop + Shadow.Reach;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        // Rounded to whole stripes, which then share the width: 500 gives 7 stripes of about 71.4.
        // At least one, or a narrow box would divide by zero.
        int stripes = Math.Max(1, (int)MathF.Round(size.X / StripeWidth));
        float width = size.X / stripes, radius = width / 2;
        using SKPathBuilder cloth = new();
        cloth.AddRect(new SKRect(0, 0, size.X, size.Y + radius / 2));
        using SKPath whole = cloth.Detach();
        Shadow.Draw(canvas, whole);
        using SKPaint paint = new() { IsAntialias = true };
        for (int i = 0; i < stripes; i++)
        {
            bool isCoral = i % 2 == 0;
            // Centred on the lower edge, so the half turn from 0 degrees draws just the hanging
            // half.
            SKRect scallop = SKRect.Create(i * width, size.Y - radius, width, width);
            paint.Color = isCoral ? Theme.Rgb(0xD94E2B) : Theme.Rgb(0xF1DFB9);
            canvas.DrawArc(scallop, 0, 180, true, paint);
            paint.Color = isCoral ? Theme.Coral : Theme.Paper;
            canvas.DrawRect(i * width, 0, width, size.Y, paint);
        }
    }
}
