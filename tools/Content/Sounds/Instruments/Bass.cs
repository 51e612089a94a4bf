/*
 * Sums up to twelve decaying partials, each weighted by how the wooden body answers its pitch,
 * then adds a short finger noise at the same start.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>The thick strings of a double bass, plucked with the side of a finger.</summary>
public sealed class Bass : Instrument
{
    private const int MostPartials = 12;

    public override void Play(Tape tape, Tone tone)
    {
        double strength = tone.Strength, bright = 300 + 350 * strength;
        for (int i = 1; i <= MostPartials; i++)
        {
            // Higher partials are stretched sharp: the twelfth lies at about 12.09 times the
            // pitch, not 12.
            double hertz = i * tone.Hertz * Math.Sqrt(1 + 1e-4 * i * i);
            double part = strength * Math.Exp(-hertz / bright) / Math.Sqrt(i) * Wood.Answer(hertz, deepest: 55);
            new Partial(hertz, part, 2.6 / (1 + hertz / 450)).Ring(tape, Place, tone.Start, tone.Seconds, release: 0.15, onset: 0.012);
        }
        Touch(tape, tone.Start, 500, 0.04, 0.08 * strength);
    }
}
