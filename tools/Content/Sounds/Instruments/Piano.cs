namespace Norvale.Content.Sounds.Instruments;

/// <summary>An upright piano with felt between hammers and strings.</summary>
public sealed class Piano : Instrument
{
    private const int MostPartials = 24;
    private const double Deepest = 70;

    public override double TouchFor(double hertz) => Wood.Touch(hertz, Deepest, 1, 0.47, 0.3);

    public override void Play(Tape tape, Tone tone)
    {
        double strength = tone.Strength, bright = 4000 + 7000 * tone.Strength;
        double place = Place + (tone.Pitch - 64) / 60;
        for (int i = 1; i <= MostPartials; i++)
        {
            double hertz = i * tone.Hertz * Math.Sqrt(1 + 3e-4 * i * i);
            double part = strength * Math.Exp(-(hertz - tone.Hertz) / bright) / Math.Pow(i, 1.1) * Wood.Answer(hertz, Deepest);
            double ring = 8 * Math.Pow(220 / hertz, 0.4);
            // Three strings to a tone, not quite alike: it falls fast at first, then sings on.
            Ring(new(hertz, part * 0.62, ring * 0.35), place);
            Ring(new(hertz * 1.0004, part * 0.24, ring), place - 0.3);
            Ring(new(hertz * 0.9997, part * 0.2, ring * 0.9), place + 0.3);
        }
        Touch(tape, tone.Start, 400, 0.09, 0.08 * strength);

        void Ring(Partial partial, double place) => partial.Ring(tape, place, tone.Start, tone.Seconds, release: 0.35, onset: 0.018);
    }
}
