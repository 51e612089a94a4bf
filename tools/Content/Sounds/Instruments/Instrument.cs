namespace Norvale.Content.Sounds.Instruments;

/// <summary>Something that can be played. The same tones in the same order always sound the same.</summary>
public abstract class Instrument
{
    /// <summary>Where it stands: -1 is left, 1 is right.</summary>
    public double Place { get; init; }

    protected Random Chance { get; } = new(1);

    public abstract void Play(Tape tape, Tone tone);

    /// <summary>How firmly a player plays a note, so that it is about as loud as the others.</summary>
    public virtual double TouchFor(double hertz) => 1;

    /// <summary>The noise of the touch itself.</summary>
    protected void Touch(Tape tape, double start, double hertz, double seconds, double strength)
    {
        Noise noise = new(Chance, 1.2);
        Swell swell = new(0.003, 0.003, seconds);
        Direction direction = new(Place);
        for (int i = 0, at = Tape.At(start); i < Tape.At(swell.Seconds) && at < tape.Length; i++, at++)
        {
            double level = swell.At((double)i / Tape.Rate), sample = strength * level * level * level * noise.Next(hertz);
            direction.Put(tape, at, sample);
        }
    }

    /// <summary>A number between -1 and 1.</summary>
    protected double Swing() => 2 * Chance.NextDouble() - 1;
}
