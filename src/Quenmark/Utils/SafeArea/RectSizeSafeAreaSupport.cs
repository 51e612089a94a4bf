/*
 * Works out the size that the chosen sides ask for and applies it as a change to Node.Size.
 * Opposite sides share an axis, so the later check, Down or Left, decides it.
 */
using System.Numerics;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

/// <summary>Makes its node as large as the margin. What its anchors stretch comes on top.</summary>
public sealed class RectSizeSafeAreaSupport : BaseSafeAreaComponent
{
    protected override void Calculate()
    {
        Vector2 before = Node.UpperRightOffset - Node.LowerLeftOffset, size = before;
        if (TryGetInset(Direction.Up, out float top))
        {
            size.Y = Offset + top;
        }
        if (TryGetInset(Direction.Right, out float right))
        {
            size.X = Offset + right;
        }
        if (TryGetInset(Direction.Down, out float bottom))
        {
            size.Y = Offset + bottom;
        }
        if (TryGetInset(Direction.Left, out float left))
        {
            size.X = Offset + left;
        }
        // Adding the difference preserves the stretched part: if the offsets span 20 and the
        // target is 60, Size grows by 40.
        Node.Size += size - before;
    }
}
