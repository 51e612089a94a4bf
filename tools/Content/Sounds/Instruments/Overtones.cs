namespace Norvale.Content.Sounds.Instruments;

/// <summary>The colour of a steady tone: how strong each multiple of its pitch is.</summary>
public static class Overtones
{
    /// <summary>The wave at an angle.</summary>
    public static double Sum(ReadOnlySpan<double> strengths, double angle)
    {
        (double sine, double cosine) = Math.SinCos(angle);
        double next = 0, later = 0;
        for (int i = strengths.Length - 1; i >= 0; i--)
        {
            (next, later) = (strengths[i] + 2 * cosine * next - later, next);
        }
        return sine * next;
    }
}
