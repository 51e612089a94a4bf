/*
 * Turns the letters and the pointer into one smooth curve. UpdatePath rebuilds it whole on each
 * call: every span between neighbouring points becomes a cubic Bézier curve, with control points
 * from Tangent and samples from Bend, and the line follows all the samples in order.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kiln;

namespace Norvale.Screens;

/// <summary>The traced line with soft bends.</summary>
public sealed class PathDrawer : Node
{
    /// <summary>Points this close have no direction.</summary>
    private const float SamePlace = 0.00001f;

    private readonly List<Vector2> _linePoints = [];

    public PathDrawer() => Add(LineRenderer);

    public Line LineRenderer { get; } = new() { Width = 20 };

    /// <summary>Of each span between two letters.</summary>
    public int NumberOfPoints { get; init; } = 20;

    /// <param name="points">The letters, in the world.</param>
    public void UpdatePath(IReadOnlyList<Vector2> points, Vector2 pointer)
    {
        Vector2[] path = [.. points, pointer];
        _linePoints.Clear();
        for (int i = 0; i + 1 < path.Length; i++)
        {
            (Vector2 from, Vector2 to) = (path[i], path[i + 1]);
            (Vector2 leave, Vector2 arrive) = (from + Tangent(path, i), to - Tangent(path, i + 1));
            for (int k = 0; k < NumberOfPoints; k++)
            {
                // Dividing by one less than the count lets t reach both 0 and 1, so a span begins
                // and ends exactly on its points; with 20 samples the step is 1/19. The count must
                // not be 1, which would give 0/0.
                _linePoints.Add(Bend(from, leave, arrive, to, (float)k / (NumberOfPoints - 1)));
            }
        }
        LineRenderer.Follow(CollectionsMarshal.AsSpan(_linePoints));
    }

    public void ClearPath() => LineRenderer.Follow([]);

    /// <summary>
    /// An inner point takes the direction between its two neighbours, at a fifth of their distance:
    /// (0, 0) and (10, 0) give (2, 0). The spans on both sides share it, so they meet without a
    /// corner. The ends have none.
    /// </summary>
    private static Vector2 Tangent(Vector2[] path, int i)
    {
        if (i == 0 || i == path.Length - 1)
        {
            return Vector2.Zero;
        }
        Vector2 across = path[i + 1] - path[i - 1];
        return across.Length() <= SamePlace ? Vector2.Zero : across / 5;
    }

    private static Vector2 Bend(Vector2 from, Vector2 leave, Vector2 arrive, Vector2 to, float t)
    {
        float rest = 1 - t;
        return rest * rest * rest * from + 3 * rest * rest * t * leave + 3 * rest * t * t * arrive + t * t * t * to;
    }
}
