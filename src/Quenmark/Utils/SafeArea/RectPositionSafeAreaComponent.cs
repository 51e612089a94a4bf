/*
 * Computes the position from Offset and the margins, not from the last position, so running it
 * again does not shift the node further. Axes without a chosen side keep their value.
 */
using System.Numerics;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

/// <summary>Moves its node. Of two opposite sides, the lower and the left one win.</summary>
public sealed class RectPositionSafeAreaComponent : BaseSafeAreaComponent
{
    protected override void Calculate()
    {
        Vector2 position = Node.Position;
        if (TryGetInset(Direction.Up, out float top))
        {
            // With Offset 10 and a margin of 40, Y becomes -30.
            position.Y = Offset - top;
        }
        if (TryGetInset(Direction.Right, out float right))
        {
            position.X = Offset - right;
        }
        // Down and Left follow their opposites because the last write to an axis holds.
        if (TryGetInset(Direction.Down, out float bottom))
        {
            position.Y = Offset + bottom;
        }
        if (TryGetInset(Direction.Left, out float left))
        {
            position.X = Offset + left;
        }
        Node.Position = position;
    }
}
