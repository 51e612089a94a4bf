namespace Norvale.Content.Sounds.Instruments;

/// <summary>How a held tone comes and goes.</summary>
public readonly record struct Swell(double Rise, double Held, double Fall)
{
    public double Seconds => Math.Max(Rise, Held) + Fall;

    /// <summary>0 to 1, without corners.</summary>
    public double At(double seconds) =>
        Smooth(seconds / Rise) * Smooth((Seconds - seconds) / Fall);

    private static double Smooth(double part) => part <= 0 ? 0 : part >= 1 ? 1 : 0.5 - 0.5 * Math.Cos(Math.PI * part);
}
