/*
 * Draws its dots along the middle of the box's height, from 2 inside the left side to 2 inside the
 * right.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Parts two rows of a list.</summary>
public sealed class DottedLineArt : Art
{
    public override Vector2 NaturalSize => new(Theme.ContentWidth, 4);

    protected override void Paint(SKCanvas canvas, Vector2 size) => Dots.Draw(canvas, new SKPoint(2, size.Y / 2), new SKPoint(size.X - 2, size.Y / 2));
}
