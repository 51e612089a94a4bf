/*
 * Writes one piece of 48 bars for five instruments and returns its score. Each part is a chain in
 * which every call follows on the one before, so parts stay together only while their rests, tunes
 * and harmonies add up to the same bars.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: small waves of wood, and now and then a thought over them.</summary>
public static class Brook
{
    /// <summary>
    /// Every bar adds up to eight eighths, rests included, as in 3 + 1 + 4.
    /// </summary>
    private const string
        Thought = "D5:3 B4:1 A4:4 | G4:3 B4:1 D5:4 | E5:3 D5:1 B4:4 | A4:6 -:2 | D5:3 B4:1 A4:2 B4:2 | G4:4 B4:2 E5:2 | D5:3 C5:1 E5:4 | A4:6 -:2",
        Again = "D5:3 B4:1 A4:4 | G4:3 B4:1 D5:4 | E5:3 D5:1 G5:4 | F#5:6 D5:2 | D5:3 B4:1 A4:2 B4:2 | G4:4 B4:2 E5:2 | D5:2 C5:2 B4:2 A4:2 | G4:6 -:2",
        Below = "B4:3 G4:1 E4:4 | E4:3 G4:1 B4:4 | G4:3 G4:1 E5:4 | D5:6 A4:2 | B4:3 G4:1 D4:2 G4:2 | E4:4 G4:2 B4:2 | B4:2 A4:2 G4:2 F#4:2 | D4:6 -:2",
        Light = "-:8 | D5:6 E5:2 | G5:8 | F#5:6 -:2 | -:4 E5:2 G5:2 | F#5:3 E5:1 D5:4 | E5:3 D5:1 B4:4 | A4:8",
        Last = "-:8 | -:4 B4:2 D5:2 | E5:8 | -:4 D5:2 A4:2 | B4:8";

    private static readonly Harmony
        Spring = new("Gadd9 | Em7 | Cmaj7 | D7sus"),
        Valley = new("Gadd9 | Em7 | Cmaj7 | D7sus D | G/B | Cmaj7 | Am7 | D7sus D"),
        Meadow = new("Gadd9 | Em7 | Cmaj7 | D | G/B | Cmaj7 | Am7 D7sus | Gadd9"),
        Clearing = new("Em7 | Bm7 | Cmaj7 | D/F# | Am7 | Bm7 | Cmaj7 | D7sus D"),
        Lake = new("Gadd9 | Cmaj7 | Gadd9 | G");

    private static readonly string[] Waves = ["1.3.2.3.", "1.32..3.", "1.3.2..3", "1.2.3.2."], Drops = ["0...2.3.", "0.2...3.", "0..2.3.."];

    public static Score Write()
    {
        Score score = new(quarters: 66);
        Part marimba = score.Add(new Marimba { Place = -0.3 }, level: -3, echo: 0.45);
        Part guitar = score.Add(new Guitar { Place = 0.3 }, level: -5, echo: 0.35);
        Part piano = score.Add(new Piano(), level: -3, echo: 0.45);
        Part flute = score.Add(new Flute { Place = 0.35 }, level: -4, echo: 1);
        Part pad = score.Add(new Pad(), level: -5, echo: 0.5);

        marimba.Pick(Spring, Waves).Pick(Valley, Waves).Pick(Meadow, Waves).Pick(Clearing, Waves, 0.45)
            .Pick(Spring, Waves).Pick(Meadow, Waves).Pick(Spring, Waves, 0.45).Pick(Lake, ["1.3.2...", "1...2..."], 0.4);
        guitar.Rest(12).Ground(Meadow).Pick(Clearing, Drops).Rest(4).Ground(Meadow).Ground(Spring, 0.4);
        // Thought enters with Valley after 4 bars and Again with Meadow after 12. Below waits for
        // the second Meadow, after 32. Last has five bars, so its closing B4 falls on the first of
        // Lake.
        piano.Rest(4).Sing(Thought, 0.6).Sing(Again, 0.6).Rest(12).Sing(Below, 0.4).Sing(Last, 0.4);
        // Light lies over Clearing, after 20 bars; Again returns after 32, together with the
        // piano's Below.
        flute.Rest(20).Sing(Light).Rest(4).Sing(Again);
        pad.Hold(Spring).Hold(Valley).Hold(Meadow).Hold(Clearing).Hold(Spring).Hold(Meadow).Hold(Spring).Hold(Lake);
        return score;
    }
}
