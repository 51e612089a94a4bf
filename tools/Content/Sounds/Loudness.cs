namespace Norvale.Content.Sounds;

/// <summary>How loud people find a sound, in decibels: what they hear less well counts less.</summary>
public static class Loudness
{
    private const double Silence = -70, QuietPart = 10, Window = 0.4, ShortWindow = 0.2, Step = 0.05;

    /// <summary>Of music: the average, without its quiet moments.</summary>
    public static double Of(Tape tape)
    {
        double[] powers = [.. Powers(tape, Window).Where(static power => Decibels(power) > Silence)];
        double floor = Decibels(powers.DefaultIfEmpty().Average()) - QuietPart;
        return Decibels(powers.Where(power => Decibels(power) > floor).DefaultIfEmpty().Average());
    }

    /// <summary>Of a short sound: its loudest moment.</summary>
    public static double OfPeak(Tape tape) => Decibels(Powers(tape, ShortWindow).Max());

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12) - 0.691;

    private static IEnumerable<double> Powers(Tape tape, double window)
    {
        double[] sums = new double[tape.Length + 1];
        Ear left = new(), right = new();
        for (int i = 0; i < tape.Length; i++)
        {
            sums[i + 1] = sums[i] + Math.Pow(left.Hear(tape.Left[i]), 2) + Math.Pow(right.Hear(tape.Right[i]), 2);
        }
        for (int i = 0; i < tape.Length; i += Tape.At(Step))
        {
            yield return (sums[Math.Min(tape.Length, i + Tape.At(window))] - sums[i]) / Tape.At(window);
        }
    }

    /// <summary>The weighting of ITU-R BS.1770 at 48,000 samples a second: the head lifts high tones, and deep ones are hardly heard.</summary>
    private sealed class Ear
    {
        private readonly Filter _head = new([1.53512485958697, -2.69169618940638, 1.19839281085285], [-1.69065929318241, 0.73248077421585]);
        private readonly Filter _depth = new([1, -2, 1], [-1.99004745483398, 0.99007225036621]);

        public double Hear(double sample) => _depth.Next(_head.Next(sample));
    }

    private sealed class Filter(double[] forward, double[] back)
    {
        private double _one, _two;

        public double Next(double sample)
        {
            double next = forward[0] * sample + _one;
            _one = forward[1] * sample - back[0] * next + _two;
            _two = forward[2] * sample - back[1] * next;
            return next;
        }
    }
}
