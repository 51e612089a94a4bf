/*
 * Sums up to 24 partials, each sounded twice with its own decay and side, and adds a faint finger
 * noise. Place and plucking point vary a little from tone to tone, drawn from Chance.
 */
namespace Norvale.Content.Sounds.Instruments;

/// <summary>Nylon strings on a wooden body, plucked with the fingertip.</summary>
public sealed class Guitar : Instrument
{
    private const int MostPartials = 24;
    private const double Deepest = 115;

    /// <summary>
    /// The three strengths follow the plucking formula in Play, sin(πi · 0.21) / i^0.95 for i = 1
    /// to 3, so they belong with its middle finger position.
    /// </summary>
    public override double TouchFor(double hertz) => Wood.Touch(hertz, Deepest, 0.61, 0.5, 0.32);

    public override void Play(Tape tape, Tone tone)
    {
        double finger = 0.21 + 0.03 * Swing(), place = Place + 0.08 * Swing(), strength = tone.Strength;
        double bright = 2200 + 2400 * tone.Strength;
        for (int i = 1; i <= MostPartials; i++)
        {
            double hertz = i * tone.Hertz * Math.Sqrt(1 + 5e-5 * i * i);
            // Plucking at a fifth of the string, 0.2, would silence the fifth partial.
            double part = 1.3 * strength * Math.Sin(Math.PI * i * finger) / Math.Pow(i, 0.95) * Math.Exp(-hertz / bright) * Wood.Answer(hertz, Deepest);
            double ring = 4.5 * Math.Pow(165 / tone.Hertz, 0.3) / (1 + hertz / 2200);
            // The string swings towards the body and along it; the second way dies later.
            Ring(new(hertz, part * 0.7, ring * 0.55), place);
            Ring(new(hertz + 0.25 * Chance.NextDouble(), part * 0.3, ring * 1.3), -place);
        }
        Touch(tape, tone.Start, 900, 0.05, 0.05 * strength);

        void Ring(Partial partial, double place) => partial.Ring(tape, place, tone.Start, tone.Seconds, release: 0.25, onset: 0.007);
    }
}
