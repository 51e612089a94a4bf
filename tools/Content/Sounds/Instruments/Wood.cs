namespace Norvale.Content.Sounds.Instruments;

/// <summary>A wooden body: it takes up some pitches gladly and others hardly, so that no two tones have quite the same colour.</summary>
public static class Wood
{
    /// <summary>How much stronger a simple tone gets.</summary>
    /// <param name="hertz">Its pitch.</param>
    /// <param name="deepest">Below this the body is too small to answer.</param>
    public static double Answer(double hertz, double deepest)
    {
        double octaves = Math.Log2(hertz / deepest);
        double decibels = 2.4 * Math.Sin(7.1 * octaves + 1) + 2.1 * Math.Sin(12.7 * octaves) + 1.7 * Math.Sin(21.3 * octaves + 2);
        return Math.Pow(10, decibels / 20) / (1 + Math.Pow(deepest / hertz, 4));
    }
}
