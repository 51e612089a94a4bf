using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>Ways through the air that never look alike.</summary>
internal static class FlightPath
{
    /// <summary>Between minus and plus that much.</summary>
    public static float Random(float most) => (Host.Current.Random.NextSingle() * 2 - 1) * most;

    /// <summary>Swings the middle of the way around its start.</summary>
    /// <param name="maxAngle">In degrees, to either side.</param>
    public static Vector2[] Bend(Vector2 start, Vector2 end, float maxAngle) =>
        [start, start + Vector2.Transform((end - start) / 2, Matrix3x2.CreateRotation(Random(maxAngle) * MathF.PI / 180)), end];
}
