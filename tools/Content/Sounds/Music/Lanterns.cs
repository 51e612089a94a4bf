using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: a slow waltz on the water.</summary>
public static class Lanterns
{
    private const string
        Waltz = "F#5:4 E5:2 | D5:6 | F#5:4 A5:2 | E5:6 | D5:4 E5:2 | F#5:4 D5:2 | E5:4 D5:2 | C#5:4 -:2"
            + "| B4:2 D5:2 G5:2 | E5:6 | A4:2 C#5:2 F#5:2 | D5:6 | G4:2 B4:2 E5:2 | D5:4 E5:2 | D5:6 | -:6",
        Sky = "A5:6 | B5:4 A5:2 | F#5:6 | -:6 | F#5:4 E5:2 | C#5:6 | D5:2 E5:2 F#5:2 | E5:6"
            + "| A5:6 | B5:4 A5:2 | A5:4 E5:2 | F#5:6 | G5:4 F#5:2 | E5:4 D5:2 | D5:6 | -:6";

    private static readonly string[] Sway = ["0.2.3.", "0.1.3.", "0.23.."], Turn = ["0.2132", "0.132.", "0.2.32"];

    public static Score Write()
    {
        Score score = new(quarters: 92, bars: 80, bar: 6);
        Part guitar = score.Add(new Guitar { Place = -0.2 }, level: -5, echo: 0.35);
        Part kalimba = score.Add(new Kalimba { Place = 0.25 }, level: 0, echo: 0.5);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -1, echo: 1);
        Part piano = score.Add(new Piano { Place = 0.1 }, level: 0, echo: 0.45);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.5);
        Harmony shore = new("Bm7 | Gmaj7 | Bm7 | Gmaj7", 6);
        Harmony waltz = new("Bm7 | Gmaj7 | D | A/C# | Bm7 | Gmaj7 | A7sus | A | G | A/G | F#m7 | Bm7 | Em7 | A7sus | Dadd9 | D", 6);
        Harmony sky = new("D | Gmaj7 | D | Gmaj7 | Bm7 | F#m7 | Gmaj7 | A7sus | D/F# | Gmaj7 | A | Bm7 | Em7 | A7sus | Dadd9 | D", 6);

        guitar.Pick(0, shore, Sway).Pick(4, waltz, Sway).Pick(20, sky, Turn).Pick(40, waltz, Sway).Pick(56, waltz, Turn, 0.45).Pick(72, shore, Sway, 0.4).Pick(76, new Harmony("Em7 | A7sus | Dadd9 | D", 6), ["0.2.3."], 0.35);
        kalimba.Sing(4, Waltz, 0.6);
        flute.Sing(20, Sky, 0.7);
        piano.Pick(36, shore, ["0.2.3."], 0.4).Sing(40, Waltz, 0.6);
        kalimba.Sing(56, Waltz, 0.55);
        flute.Sing(64, "G4:6 | E4:6 | F#4:6 | F#4:6 | E4:6 | G4:6 | F#4:6 | -:6", 0.5);
        pad.Hold(0, shore, 0.5).Hold(4, waltz, 0.5).Hold(20, sky).Hold(36, shore, 0.5).Hold(40, waltz, 0.5).Hold(56, waltz).Hold(72, shore, 0.5).Hold(76, new Harmony("Em7 | A7sus | Dadd9 | D", 6), 0.5);
        return score;
    }
}
