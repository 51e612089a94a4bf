using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>What one hears outside when nothing happens: a brook behind the trees, and wind that comes and goes.</summary>
public static class Landscape
{
    private const double Seconds = 56, LongestGust = 9;

    public static Tape Play()
    {
        Tape tape = new(Seconds + LongestGust + 2);
        new Water { Volume = 0.1 }.Play(tape, new Tone(0, 72, Seconds));
        Random chance = new(3);
        for (double at = 0; at < Seconds; at += 2.2)
        {
            double length = LongestGust * (0.6 + 0.4 * chance.NextDouble());
            Air gust = new() { Bend = 8 * chance.NextDouble() - 4, Peak = 0.4, Place = 1.4 * chance.NextDouble() - 0.7 };
            gust.Play(tape, new Tone(at, 62 + 12 * chance.NextDouble(), length, 0.25 + 0.5 * chance.NextDouble()));
        }
        return tape.Loop(Seconds);
    }
}
