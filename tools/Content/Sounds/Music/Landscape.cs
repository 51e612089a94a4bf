using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>What one hears outside when nothing happens: a brook behind the trees, and wind that comes and goes.</summary>
public static class Landscape
{
    private const double Seconds = 56, LongestGust = 9;

    public static Tape Play()
    {
        Tape tape = new(Seconds + LongestGust + 2);
        new Water().Play(tape, new Tone(0, 79, Seconds, 0.2));
        Random chance = new(3);
        for (double at = 0; at < Seconds; at += 2.2)
        {
            double length = LongestGust * (0.6 + 0.4 * chance.NextDouble());
            Air gust = new() { Bend = 8 * chance.NextDouble() - 4, Peak = 0.4, Place = 1.4 * chance.NextDouble() - 0.7 };
            gust.Play(tape, new Tone(at, 76 + 12 * chance.NextDouble(), length, 0.05 + 0.15 * chance.NextDouble()));
        }
        return tape.Add(new Room().Answer(tape), 0.8).Loop(Seconds).BeginAtRest();
    }
}
