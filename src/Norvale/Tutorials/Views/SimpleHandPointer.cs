using System.Numerics;
using Kiln;

namespace Norvale.Tutorials;

/// <summary>Knows where a tutorial's hand should point.</summary>
public interface IPointPosition
{
    /// <returns>False when it has no place to offer.</returns>
    bool PointPosition(out Vector2 point);
}

/// <summary>Knows which way a tutorial's hand should turn.</summary>
public interface IPointRotation
{
    /// <param name="angle">In degrees. Without a turn the finger points to the left.</param>
    /// <returns>False when it does not matter.</returns>
    bool PointRotation(out float angle);
}

/// <summary>Knows what a tutorial's hand should turn to.</summary>
public interface ILookAtPointPosition
{
    /// <returns>False when it has no place to offer.</returns>
    bool LookAtPosition(out Vector2 point);
}

/// <summary>Two nodes tell a tutorial's hand where to point and what to turn towards.</summary>
public sealed class SimpleHandPointer : IPointPosition, IPointRotation, ILookAtPointPosition
{
    /// <summary>The finger points up, so that it does not hide what it points at.</summary>
    private const float Upright = 270;

    private Node _handPosition;
    private Node _lookAt;

    public SimpleHandPointer(Node handPosition, Node? lookAt = null) => (_handPosition, _lookAt) = (handPosition, lookAt ?? handPosition);

    /// <param name="element">The element that the hand follows.</param>
    /// <param name="offset">The offset from its middle, which keeps the hand off its picture.</param>
    public static SimpleHandPointer On(Node element, Vector2 offset)
    {
        Node place = new() { Position = offset, Rotation = Upright }, above = new() { Position = offset + new Vector2(1, 100) };
        element.Add(place, above);
        return new SimpleHandPointer(place, above);
    }

    public void SetHandPositionRect(Node handPosition) => _handPosition = handPosition;

    public void SetLookAtRect(Node lookAt) => _lookAt = lookAt;

    public bool PointPosition(out Vector2 point)
    {
        point = _handPosition.WorldPosition;
        return true;
    }

    public bool PointRotation(out float angle)
    {
        angle = (_handPosition.WorldRotation % 360 + 360) % 360;
        return true;
    }

    public bool LookAtPosition(out Vector2 point)
    {
        point = _lookAt.WorldPosition;
        return true;
    }
}
