using System.Numerics;

namespace Kiln;

/// <summary>How a node has moved since its last picture. It decides whether its art deserves an image of its own.</summary>
internal readonly record struct Motion(bool IsAtRest, bool IsResizing, bool IsUpright)
{
    /// <summary>Beyond this, art is on its way over the whole screen, and an image of its own would fill the memory for a moment.</summary>
    public const float LargestGrowth = 1.5f;

    /// <param name="drawnAs">The scale and size of its last picture; the new ones take their place.</param>
    public static Motion Of(in Matrix3x2 world, Vector2 size, float pixelScale, ref (float Scale, Vector2 Size) drawnAs)
    {
        bool isUpright = world.M12 == 0 && world.M21 == 0 && world.M11 > 0 && MathF.Abs(world.M11 + world.M22) < 1e-4f;
        bool keepsScale = MathF.Abs(world.M11 - pixelScale) < 1e-4f || world.M11 == drawnAs.Scale && world.M11 < LargestGrowth * pixelScale;
        bool isResizing = drawnAs.Scale != 0 && drawnAs.Size != size;
        drawnAs = (world.M11, size);
        return new Motion(isUpright && keepsScale && !isResizing, isResizing, isUpright);
    }
}
