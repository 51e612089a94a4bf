/*
 * Supplies the outline of a rounded plate with a curved tail, while Make sets the colors, edge and
 * shadow that go with it.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A speech bubble whose tail rises from its upper edge.</summary>
/// <param name="tail">Where the tail begins, from the left.</param>
public sealed class BubbleArt(float tail) : ShapeArt
{
    public static BubbleArt Make(float tail) => new(tail)
    {
        Top = Theme.PaperLight,
        Bottom = Theme.Paper,
        EdgeColor = Theme.PaperEdge,
        EdgeHeight = 8,
        Shadow = Shadows.Large,
    };

    protected override SKPath Outline(Vector2 size)
    {
        using SKPathBuilder bubble = new(), pointer = new();
        bubble.AddRoundRect(new SKRect(0, 0, size.X, size.Y), Theme.LargeRadius, Theme.LargeRadius);
        // The tail starts 6 below the upper edge, so that it overlaps the plate. For a tail of 100
        // its base runs from 92 to 130 and its tip lies at 76, 32 above the box.
        pointer.MoveTo(tail - 8, 6);
        pointer.QuadTo(tail - 8, -16, tail - 24, -32);
        pointer.QuadTo(tail + 14, -26, tail + 30, 6);
        pointer.Close();
        using SKPath plate = bubble.Detach(), rising = pointer.Detach();
        // United into one contour, so no line crosses the tail's base.
        return plate.Op(rising, SKPathOp.Union);
    }
}
