/*
 * Lays four partials over one another from the same start; the higher ones are fainter and die
 * sooner.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>A coin that falls on others, in a purse of cloth.</summary>
public sealed class Coin : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength;
        Ring(new(hertz, strength, 0.5));
        Ring(new(hertz * 1.5, strength * 0.35, 0.35));
        Ring(new(hertz * 2.76, strength * 0.1, 0.16));
        // For tones above about 2,820 hertz this passes 11,000 and Partial.Ring leaves it out.
        Ring(new(hertz * 3.9, strength * 0.035, 0.08));

        void Ring(Partial partial) => partial.Ring(tape, Place, tone.Start, tone.Seconds, release: 0.1, onset: 0.004);
    }
}
