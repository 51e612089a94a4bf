/*
 * Plays each tone three times, at left, middle and right, with slightly different pitch, rise and
 * slow wavering. The three share one set of overtone strengths, worked out once in Play. The
 * places are fixed, so Place has no effect here.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>Many soft strings as one: it only carries the others.</summary>
public sealed class Pad : Instrument
{
    public double Rise { get; init; } = 1.4;

    public double Fall { get; init; } = 2.2;

    public override void Play(Tape tape, Tone tone)
    {
        double[] colour = [.. Enumerable.Range(1, 16).Select(i => Math.Pow(i, -1.1) * Math.Exp(-(i - 1) * tone.Hertz / 2200))];
        foreach (double place in new[] { -0.8, 0, 0.8 })
        {
            PlayOne(tape, tone, place, colour);
        }
    }

    private void PlayOne(Tape tape, Tone tone, double place, double[] colour)
    {
        // The tone sounds on for Fall after it is held, and one shorter than its rise still rises
        // fully.
        Swell swell = new(Rise * (1 + 0.2 * Swing()), tone.Seconds, Fall);
        // The left copy is lower and the right one higher: at 440 hertz by about 0.8, give or take
        // 0.3.
        double detuned = tone.Hertz * (1 + 0.0022 * place + 0.0006 * Swing()), pace = 0.13 + 0.1 * Chance.NextDouble();
        double angle = Math.Tau * Chance.NextDouble(), phase = Math.Tau * Chance.NextDouble();
        Direction direction = new(place);
        for (int i = 0, at = Tape.At(tone.Start); i < Tape.At(swell.Seconds) && at < tape.Length; i++, at++)
        {
            double seconds = (double)i / Tape.Rate, wave = Math.Sin(phase + Math.Tau * pace * seconds);
            angle += Math.Tau * detuned * (1 + 0.0008 * wave) / Tape.Rate;
            double sample = tone.Strength * 0.2 * swell.At(seconds) * (1 + 0.25 * wave) * Overtones.Sum(colour, angle);
            direction.Put(tape, at, sample);
        }
    }
}
