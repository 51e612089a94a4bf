namespace Norvale.Content.Sounds.Instruments;

/// <summary>A small thing of hard wood or metal that knocks against another: too short to have a pitch.</summary>
public sealed class Tile : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz * (1 + 0.06 * Swing()), strength = tone.Strength;
        Ring(new(hertz, strength, 0.05));
        Ring(new(hertz * 1.47, strength * 0.7, 0.035));
        Ring(new(hertz * 2.32, strength * 0.4, 0.02));
        Touch(tape, tone.Start, Math.Min(4000, hertz * 3), 0.012, 0.5 * strength);

        void Ring(Partial partial) => partial.Ring(tape, Place, tone.Start, tone.Seconds, release: 0.03, onset: 0.002);
    }
}
