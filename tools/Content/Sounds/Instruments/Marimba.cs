/*
 * Puts a mallet noise and three partials on the tape; higher bars ring shorter, and the upper
 * partials swell with the square of the strength.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>Wooden bars over tubes, struck with soft mallets.</summary>
public sealed class Marimba : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength, ring = 1.7 * Math.Pow(147 / hertz, 0.55);
        Span<Partial> partials =
        [
            new(hertz, strength, ring),
            new(hertz * 3.98, strength * tone.Strength * 0.75 * Math.Pow(147 / hertz, 0.5), ring * 0.35),
            new(hertz * 9.6, strength * tone.Strength * 0.4, ring * 0.12),
        ];
        // This noise draws from Chance before the places below do, so changing the order changes
        // the sound.
        Touch(tape, tone.Start, 900, 0.035, 0.14 * strength);
        foreach (Partial partial in partials)
        {
            partial.Ring(tape, Place + 0.1 * Swing(), tone.Start, tone.Seconds, release: 0.2, onset: 0.012);
        }
    }
}
