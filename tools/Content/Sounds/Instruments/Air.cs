namespace Norvale.Content.Sounds.Instruments;

/// <summary>Moving air: wind, a wing, a page. A tone is the pitch around which it rushes.</summary>
public sealed class Air : Instrument
{
    /// <summary>How many half tones it rises on its way.</summary>
    public double Bend { get; init; }

    /// <summary>The part of its time after which it is strongest.</summary>
    public double Peak { get; init; } = 0.35;

    /// <summary>Beats in a second, as of wings. None: it flows.</summary>
    public double Flutter { get; init; }

    public double Width { get; init; } = 0.9;

    public override void Play(Tape tape, Tone tone)
    {
        Noise noise = new(Chance, Width);
        Direction direction = new(Place);
        Swell swell = new(tone.Seconds * Peak, 0, tone.Seconds * (1 - Peak));
        for (int i = 0, at = Tape.At(tone.Start); i < Tape.At(tone.Seconds) && at < tape.Length; i++, at++)
        {
            double seconds = (double)i / Tape.Rate, part = seconds / tone.Seconds;
            double wings = Flutter == 0 ? 1 : 0.55 - 0.45 * Math.Cos(Math.Tau * Flutter * seconds);
            double sample = 0.25 * tone.Strength * swell.At(seconds) * wings * noise.Next(tone.Hertz * Math.Pow(2, Bend * part / 12));
            direction.Put(tape, at, sample);
        }
    }
}
