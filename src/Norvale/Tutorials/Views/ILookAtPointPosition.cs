using System.Numerics;

namespace Norvale.Tutorials;

/// <summary>Knows what a tutorial's hand should turn to.</summary>
public interface ILookAtPointPosition
{
    /// <returns>False when it has no place to offer.</returns>
    bool LookAtPosition(out Vector2 point);
}
