namespace Norvale.Content.Sounds.Instruments;

/// <summary>A wooden body: it takes up some pitches gladly and others hardly, so that no two tones have quite the same colour.</summary>
public static class Wood
{
    /// <summary>How much stronger a simple tone gets.</summary>
    /// <param name="hertz">Its pitch.</param>
    /// <param name="deepest">Below this the body is too small to answer.</param>
    public static double Answer(double hertz, double deepest) => Math.Pow(10, Decibels(hertz, deepest) / 20) / (1 + Math.Pow(deepest / hertz, 4));

    /// <summary>How firmly to play a string, so that notes do not boom whose strongest tones the body takes up gladly.</summary>
    /// <param name="hertz">Its pitch.</param>
    /// <param name="deepest">As above.</param>
    /// <param name="strengths">Of its lowest tones, before the body answers.</param>
    public static double Touch(double hertz, double deepest, params ReadOnlySpan<double> strengths)
    {
        double power = 0, answer = 0;
        for (int i = 0; i < strengths.Length; i++)
        {
            power += strengths[i] * strengths[i];
            answer += strengths[i] * strengths[i] * Math.Pow(10, Decibels((i + 1) * hertz, deepest) / 10);
        }
        return Math.Pow(answer / power, -0.4);
    }

    private static double Decibels(double hertz, double deepest)
    {
        double octaves = Math.Log2(hertz / deepest);
        return 2.4 * Math.Sin(7.1 * octaves + 1) + 2.1 * Math.Sin(12.7 * octaves) + 1.7 * Math.Sin(21.3 * octaves + 2);
    }
}
