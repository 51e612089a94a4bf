namespace Norvale.Content.Sounds.Instruments;

/// <summary>A brook: air closed in by water rings for a moment, the smaller the higher. A tone is a stretch of it.</summary>
public sealed class Water : Instrument
{
    private const double BubblesInSecond = 160;

    public override void Play(Tape tape, Tone tone)
    {
        for (double at = 0; at < tone.Seconds; at -= Math.Log(1 - Chance.NextDouble()) / BubblesInSecond)
        {
            // Small ones are many and faint.
            double size = Math.Pow(Chance.NextDouble(), 1.5);
            double hertz = tone.Hertz * Math.Pow(5, 1 - size) * (0.9 + 0.2 * Chance.NextDouble());
            double strength = tone.Strength * Math.Sqrt(size + 0.05) * Math.Pow(Chance.NextDouble(), 2);
            new Partial(hertz, strength, 2.4 / Math.Sqrt(hertz)).Ring(tape, 1.6 * Chance.NextDouble() - 0.8, tone.Start + at, 1, 1, onset: 0.01);
        }
    }
}
