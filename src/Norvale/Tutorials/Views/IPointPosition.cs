using System.Numerics;

namespace Norvale.Tutorials;

/// <summary>Knows where a tutorial's hand should point.</summary>
public interface IPointPosition
{
    /// <returns>False when it has no place to offer.</returns>
    bool PointPosition(out Vector2 point);
}
