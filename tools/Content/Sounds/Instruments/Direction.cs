namespace Norvale.Content.Sounds.Instruments;

/// <summary>Where a sound comes from.</summary>
/// <param name="place">-1 is left, 1 is right.</param>
public readonly struct Direction(double place)
{
    private readonly double _left = Math.Cos(AngleOf(place)), _right = Math.Sin(AngleOf(place));

    public void Put(Tape tape, int at, double sample)
    {
        tape.Left[at] += (float)(sample * _left);
        tape.Right[at] += (float)(sample * _right);
    }

    private static double AngleOf(double place) => (Math.Clamp(place, -1, 1) + 1) * Math.PI / 4;
}
