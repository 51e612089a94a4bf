/*
 * Gives each side its own bit, so values combine: Up | Left is 5.
 */
namespace QuenMark.Utils.KilnData;

[Flags]
public enum Direction
{
    None = 0,
    Up = 1,
    Down = 2,
    Left = 4,
    Right = 8,
}
