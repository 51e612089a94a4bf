namespace Norvale.Tutorials;

/// <summary>Knows which way a tutorial's hand should turn.</summary>
public interface IPointRotation
{
    /// <param name="angle">In degrees. Without a turn the finger points to the left.</param>
    /// <returns>False when it does not matter.</returns>
    bool PointRotation(out float angle);
}
