/*
 * Turns a single direction into a unit vector with Y pointing up. GetVector3 builds on GetVector2
 * and sets Z to 0, so combined directions give zero there too.
 */
using System.Numerics;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

public static class DirectionExtensions
{
    /// <summary>Several directions at once have no vector: they give zero.</summary>
    public static Vector2 GetVector2(this Direction direction) => direction switch
    {
        Direction.Up => Vector2.UnitY,
        Direction.Down => -Vector2.UnitY,
        Direction.Left => -Vector2.UnitX,
        Direction.Right => Vector2.UnitX,
        _ => Vector2.Zero,
    };

    public static Vector3 GetVector3(this Direction direction) => new(direction.GetVector2(), 0);
}
