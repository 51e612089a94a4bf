/*
 * Sets the offsets of the chosen sides from Offset and the margin, and leaves the other sides as
 * they are. Each side has a coordinate of its own, so opposite sides can be chosen together and
 * the order of the checks does not matter.
 */
using System.Numerics;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

/// <summary>Moves sides of its node.</summary>
public sealed class StretchRectTransformSafeAreaComponent : BaseSafeAreaComponent
{
    /// <summary>Outwards, for a background that must reach under the notch.</summary>
    public bool Negative { get; init; }

    protected override void Calculate()
    {
        // Turns only the margin round, not Offset: with Offset 5 and a top margin of 40, the upper
        // side goes to -35, or to 45 when Negative.
        float inwards = Negative ? -1 : 1;
        (Vector2 upperRight, Vector2 lowerLeft) = (Node.UpperRightOffset, Node.LowerLeftOffset);
        if (TryGetInset(Direction.Up, out float top))
        {
            upperRight.Y = Offset - inwards * top;
        }
        if (TryGetInset(Direction.Right, out float right))
        {
            upperRight.X = Offset - inwards * right;
        }
        if (TryGetInset(Direction.Down, out float bottom))
        {
            lowerLeft.Y = Offset + inwards * bottom;
        }
        if (TryGetInset(Direction.Left, out float left))
        {
            lowerLeft.X = Offset + inwards * left;
        }
        (Node.UpperRightOffset, Node.LowerLeftOffset) = (upperRight, lowerLeft);
    }
}
