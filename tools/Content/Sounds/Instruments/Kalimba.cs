/*
 * Rings four partials, then adds a short thumb noise; the upper two grow with the square of the
 * strength, so firm tones are brighter.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>Metal tongues on a small wooden box, plucked with the thumb.</summary>
public sealed class Kalimba : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength, ring = 1.7 * Math.Pow(440 / hertz, 0.5);
        Ring(new(hertz, strength, ring));
        Ring(new(hertz * 2, strength * 0.1, ring * 0.5));
        Ring(new(hertz * 3.01, strength * tone.Strength * 0.05, ring * 0.3));
        Ring(new(hertz * 5.85, strength * tone.Strength * 0.2, ring * 0.15));
        Touch(tape, tone.Start, 1400, 0.02, 0.07 * strength);

        // Each partial draws its own place from Chance, before the noise of Touch draws from it
        // too.
        void Ring(Partial partial) => partial.Ring(tape, Place + 0.15 * Swing(), tone.Start, tone.Seconds, release: 0.3, onset: 0.006);
    }
}
