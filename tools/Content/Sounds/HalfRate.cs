namespace Norvale.Content.Sounds;

/// <summary>Soft sounds lose nothing at half the sample rate, and their files are half as large.</summary>
public static class HalfRate
{
    private const int Reach = 24;

    /// <summary>How much of each sample around it goes into one that stays: it lets pass what is below 10,000 hertz.</summary>
    private static readonly double[] Shares = [.. Enumerable.Range(-Reach, 2 * Reach + 1).Select(ShareOf)];

    public static float[] Of(ReadOnlySpan<float> samples)
    {
        float[] half = new float[(samples.Length + 1) / 2];
        for (int i = 0; i < half.Length; i++)
        {
            double sum = 0;
            for (int at = Math.Max(0, 2 * i - Reach); at <= Math.Min(samples.Length - 1, 2 * i + Reach); at++)
            {
                sum += Shares[at - 2 * i + Reach] * samples[at];
            }
            half[i] = (float)sum;
        }
        return half;
    }

    private static double ShareOf(int distance)
    {
        const double Edge = 2 * 10500.0 / Tape.Rate;
        double wave = distance == 0 ? Edge : Math.Sin(Math.PI * distance * Edge) / (Math.PI * distance);
        return wave * (0.5 + 0.5 * Math.Cos(Math.PI * distance / (Reach + 1)));
    }
}
