namespace Norvale.Content.Sounds.Instruments;

/// <summary>Metal bars struck with yarn: a bell without its edge.</summary>
public sealed class Vibraphone : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        double hertz = tone.Hertz, strength = tone.Strength, ring = 5.5 * Math.Pow(330 / hertz, 0.5);
        // Two tones close together beat slowly, as the turning discs in its tubes make it do.
        Ring(new(hertz, strength * 0.85, ring), -0.35);
        Ring(new(hertz + 3.1, strength * 0.15, ring), 0.35);
        Ring(new(hertz * 4.01, strength * tone.Strength * 0.22, ring * 0.25), 0.2);
        Ring(new(hertz * 10.2, strength * tone.Strength * 0.05, ring * 0.06), 0);

        void Ring(Partial partial, double aside) => partial.Ring(tape, Place + aside, tone.Start, tone.Seconds, release: 0.5, onset: 0.015);
    }
}
