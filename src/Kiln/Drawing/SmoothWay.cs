using System.Numerics;

namespace Kiln;

/// <summary>A smooth way through points (Catmull-Rom), piece by piece as Bezier curves.</summary>
internal static class SmoothWay
{
    /// <summary>Where the piece after a point is drawn to when it leaves that, and when it arrives at the next one.</summary>
    public static (Vector2 Leaving, Vector2 Arriving) Bend(ReadOnlySpan<Vector2> points, int i)
    {
        Vector2 from = points[i], to = points[i + 1];
        Vector2 before = i > 0 ? points[i - 1] : 2 * from - to, after = i + 2 < points.Length ? points[i + 2] : 2 * to - from;
        return (from + (to - before) / 6, to - (after - from) / 6);
    }

    /// <param name="part">Of the whole way, from 0 to 1; each piece takes as long as the others.</param>
    public static Vector2 At(ReadOnlySpan<Vector2> points, float part)
    {
        float along = Math.Clamp(part, 0, 1) * (points.Length - 1);
        int i = Math.Min((int)along, points.Length - 2);
        (Vector2 leaving, Vector2 arriving) = Bend(points, i);
        float t = along - i, rest = 1 - t;
        return rest * rest * rest * points[i] + 3 * rest * rest * t * leaving + 3 * rest * t * t * arriving + t * t * t * points[i + 1];
    }
}
