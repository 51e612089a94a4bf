namespace Norvale.Content.Sounds.Instruments;

/// <summary>A skin on a frame under a fingertip. Leather and luggage answer like it, only lower and shorter.</summary>
public sealed class Drum : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength;
        Ring(new(hertz, strength, 0.3));
        Ring(new(hertz * 1.59, strength * 0.45, 0.16)); // a round skin has no pure overtones
        Ring(new(hertz * 2.14, strength * 0.25, 0.1));
        Ring(new(hertz * 2.65, strength * strength * 0.15, 0.07));
        Touch(tape, tone.Start, 700, 0.03, 0.2 * strength);

        void Ring(Partial partial) => partial.Ring(tape, Place, tone.Start, tone.Seconds, release: 0.06, onset: 0.008);
    }
}
