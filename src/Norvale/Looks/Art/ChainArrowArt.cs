/*
 * Draws a disc with a chevron on it, in bright colors when open and in faded ones when closed. The
 * two shared instances cover both states, so callers need not create their own.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Leads from one reward to the next. It points to the right; turn the picture for other ways.</summary>
public sealed class ChainArrowArt(bool isOpen) : Art
{
    public static readonly Art Open = new ChainArrowArt(isOpen: true);
    public static readonly Art Closed = new ChainArrowArt(isOpen: false);

    public override Vector2 NaturalSize => new(28);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        float middle = size.X / 2;
        using SKPaint paint = new() { IsAntialias = true, Color = isOpen ? Theme.Sea : Theme.Rgb(0xEAD9B4), StrokeCap = SKStrokeCap.Round };
        canvas.DrawCircle(middle, middle, middle, paint);
        (paint.Color, paint.StrokeWidth) = (isOpen ? Theme.White : Theme.Rgb(0x9C8B66), 4);
        // The offsets are fixed and don't grow with the box. At the natural size of 28 the tip
        // lies at 17, 14, and the round caps close the joint there.
        canvas.DrawLine(middle - 2.5f, middle - 5.5f, middle + 3, middle, paint);
        canvas.DrawLine(middle + 3, middle, middle - 2.5f, middle + 5.5f, paint);
    }
}
