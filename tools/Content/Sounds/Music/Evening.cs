/*
 * Writes a slow piece of 36 bars for bells, piano, flute and pad. The calls on a part advance only
 * that part, so their bars have to be added up by hand: the chords run in blocks of 8, 8, 8, 8 and
 * 4, and melodies and rests must keep step with them.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: the last light, and much time between the notes.</summary>
public static class Evening
{
    private const string
        Light = "-:4 B4:2 D5:2 | E5:8 | -:2 D5:2 B4:2 A4:2 | F#4:8 | -:4 B4:2 D5:2 | G5:6 E5:2 | -:2 E5:2 D5:2 C5:2 | B4:8",
        Hills = "E5:6 G5:2 | F#5:8 | D5:6 F#5:2 | B4:8 | -:2 C5:2 E5:2 G5:2 | D5:8 | E5:4 D5:2 B4:2 | A4:8",
        Last = "-:8 | -:4 E5:2 D5:2 | B4:8 | -:8";

    private static readonly Harmony
        Dusk = new("Em9 | Cmaj7 | Gadd9 | D | Em9 | Cmaj7 | Am7 | Bm7"),
        Ridge = new("Cmaj7 | D | Bm7 | Em7 | Am7 | G/B | Cmaj7 | D7sus"),
        Sleep = new("Em9 | Cmaj7 | Gadd9 | G");

    private static readonly string[] Drops = ["0..2.3..", "0.2..3..", "0...3.2."];

    public static Score Write()
    {
        Score score = new(quarters: 58);
        Part bells = score.Add(new Vibraphone { Place = 0.2 }, level: -2, echo: 0.6);
        Part piano = score.Add(new Piano { Place = -0.1 }, level: -4, echo: 0.5);
        Part flute = score.Add(new Flute { Place = 0.35 }, level: -4, echo: 1);
        Part pad = score.Add(new Pad(), level: -4, echo: 0.6);

        // Light falls on Dusk both times. The 8 bars of rest leave the first Ridge to the flute,
        // which has Hills there; the bells take Hills over the second.
        bells.Sing(Light, 0.6).Rest(8).Sing(Light, 0.6).Sing(Hills, 0.6);
        piano.Pick(Dusk, Drops, 0.4).Pick(Ridge, Drops, 0.4).Pick(Dusk, Drops, 0.45).Pick(Ridge, Drops, 0.4).Pick(Sleep, Drops, 0.35);
        flute.Rest(8).Sing(Hills).Rest(16).Sing(Last, 0.5);
        pad.Hold(Dusk).Hold(Ridge).Hold(Dusk).Hold(Ridge).Hold(Sleep);
        return score;
    }
}
