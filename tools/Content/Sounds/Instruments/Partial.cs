namespace Norvale.Content.Sounds.Instruments;

/// <summary>One of the simple tones in which a thing rings when it is struck or plucked.</summary>
/// <param name="Hertz">Its pitch.</param>
/// <param name="Strength">How loud it begins.</param>
/// <param name="Seconds">How long it takes to fall by 60 decibels, when nobody stops it.</param>
public readonly record struct Partial(double Hertz, double Strength, double Seconds)
{
    private const double HighestHertz = 11000, Inaudible = 1e-5;

    /// <param name="tape">Where it is heard.</param>
    /// <param name="place">-1 is left, 1 is right.</param>
    /// <param name="start">In seconds.</param>
    /// <param name="held">How long it may ring freely.</param>
    /// <param name="release">How long it takes to fall by 60 decibels afterwards.</param>
    /// <param name="onset">How long it takes to come: next to nothing for a hard stroke.</param>
    public void Ring(Tape tape, double place, double start, double held, double release, double onset)
    {
        if (Hertz < HighestHertz && Math.Abs(Strength) > Inaudible)
        {
            RingFully(tape, place, start, held, release);
            (this with { Strength = -Strength, Seconds = Math.Min(onset, Seconds) }).RingFully(tape, place, start, held, release);
        }
    }

    private void RingFully(Tape tape, double place, double start, double held, double release)
    {
        double turn = Math.Tau * Hertz / Tape.Rate, fall = Fall(Seconds);
        double last = -Strength * Math.Sin(turn) / fall, sample = 0; // a sine in two numbers: each follows from the two before
        Direction direction = new(place);
        int at = Tape.At(start), end = at + Tape.At(Math.Min(held, LengthOf(Seconds, Strength)));
        int from = at;
        Run(end, fall);
        if (held < Seconds)
        {
            double faster = Fall(Math.Min(release, Seconds)), level = Strength * Math.Pow(fall, end - at);
            last *= fall / faster;
            Run(end + Tape.At(LengthOf(release, level)), faster);
        }

        void Run(int until, double fall)
        {
            double once = 2 * fall * Math.Cos(turn), twice = fall * fall;
            for (; from < Math.Min(until, tape.Length); from++)
            {
                direction.Put(tape, from, sample);
                (last, sample) = (sample, once * sample - twice * last);
            }
        }
    }

    /// <summary>What is left after one sample.</summary>
    private static double Fall(double seconds) => Math.Pow(10, -3 / (seconds * Tape.Rate));

    /// <summary>Until nobody hears it.</summary>
    private static double LengthOf(double seconds, double strength) =>
        seconds * Math.Max(0, Math.Log10(Math.Abs(strength) / Inaudible)) / 3;
}
