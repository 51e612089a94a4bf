/*
 * Rings three very short partials and adds a fingertip noise; the tone's own pitch is the
 * strongest and lasts longest.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>A small block of wood under a fingertip.</summary>
public sealed class Woodblock : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength;
        Ring(new(hertz, strength, 0.16));
        // This one lies an octave below the tone, not above it.
        Ring(new(hertz * 0.5, strength * 0.35, 0.12));
        Ring(new(hertz * 2.71, strength * 0.16, 0.05));
        Touch(tape, tone.Start, 1100, 0.018, 0.1 * strength);

        void Ring(Partial partial) => partial.Ring(tape, Place, tone.Start, tone.Seconds, release: 0.05, onset: 0.006);
    }
}
