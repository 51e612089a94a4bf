namespace Norvale.Content.Sounds.Instruments;

/// <summary>A wooden flute, played softly.</summary>
public sealed class Flute : Instrument
{
    public override void Play(Tape tape, Tone tone)
    {
        Swell swell = new(0.11 + 0.05 * Chance.NextDouble(), tone.Seconds, 0.16);
        Noise breath = new(Chance, 0.25);
        double strength = Volume * tone.Strength, pace = 4.7 + 0.5 * Chance.NextDouble(), angle = 0;
        double[] colour = [1, 0.34 * tone.Strength, 0.13 * tone.Strength, 0.05, 0.02];
        double turn = (Place + 1) * Math.PI / 4, left = Math.Cos(turn), right = Math.Sin(turn);
        for (int i = 0, at = Tape.At(tone.Start); i < Tape.At(swell.Seconds) && at < tape.Length; i++, at++)
        {
            double seconds = (double)i / Tape.Rate, level = swell.At(seconds);
            double vibrato = Math.Min(1, seconds / 0.9) * Math.Sin(Math.Tau * pace * seconds);
            double hertz = tone.Hertz * (1 + 0.0035 * vibrato - 0.006 * Math.Exp(-seconds / 0.04));
            angle += Math.Tau * hertz / Tape.Rate;
            double sample = strength * level * ((0.5 + 0.04 * vibrato) * Overtones.Sum(colour, angle) + 0.012 * breath.Next(hertz * 2));
            tape.Left[at] += (float)(sample * left);
            tape.Right[at] += (float)(sample * right);
        }
    }
}
