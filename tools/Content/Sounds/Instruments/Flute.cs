/*
 * Builds a held tone sample by sample from a sine, its overtones and filtered breath noise, under
 * one swell. A slow swing moves pitch, colour and loudness together. The sound lasts past the tone
 * by the swell's fall of 0.16 seconds.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>A wooden flute, played softly.</summary>
public sealed class Flute : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        Swell swell = new(0.1 + 0.05 * Chance.NextDouble(), tone.Seconds, 0.16);
        Noise breath = new(Chance, 0.9);
        double pace = 4.7 + 0.5 * Chance.NextDouble(), whim = Math.Tau * Chance.NextDouble(), angle = 0;
        // The first entry stands for the pitch itself; it is 0 because the plain sine is added
        // apart, so that the swing scales only the overtones.
        double[] overtones = [0, 0.42 * tone.Strength, 0.3 * tone.Strength, 0.1 * tone.Strength, 0.05 * tone.Strength, 0.02];
        Direction direction = new(Place);
        for (int i = 0, at = Tape.At(tone.Start); i < Tape.At(swell.Seconds) && at < tape.Length; i++, at++)
        {
            double seconds = (double)i / Tape.Rate;
            // The tone begins plain, a little low and with much air; a long one blooms and begins to swing.
            double beginning = Math.Exp(-seconds / 0.05), swing = Math.Min(1, seconds / 0.9) * Math.Sin(Math.Tau * pace * seconds);
            double drift = Math.Sin(whim + 4.1 * seconds) + Math.Sin(2 * whim + 2.3 * seconds);
            // The angle is summed step by step because the pitch keeps changing; this way the wave
            // has no jumps.
            angle += Math.Tau * tone.Hertz * (1 + 0.0032 * swing + 0.0006 * drift - 0.006 * beginning) / Tape.Rate;
            double wave = Math.Sin(angle) + (1 + 0.4 * swing) * Overtones.Sum(overtones, angle);
            double air = (0.03 + 0.12 * beginning) * breath.Next(tone.Hertz * 3.5);
            double bloom = 0.85 + 0.15 * Math.Min(1, seconds) + 0.06 * swing + 0.02 * drift;
            double sample = tone.Strength * swell.At(seconds) * bloom * 0.5 * (wave + air);
            direction.Put(tape, at, sample);
        }
    }
}
