/*
 * Writes 80 bars of six eighths, in which the melody passes from kalimba to flute to piano and
 * back to the kalimba. The pad holds chords from the first bar to the last, and the guitar breaks
 * the same chords except in bars 36 to 39, counted from 0, where the piano takes over Shore. The
 * bar length has to agree in the score, the harmonies, the melodies and the patterns.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: a slow waltz by the water.</summary>
public static class Lanterns
{
    /// <summary>
    /// Harmony falls back to 8 eighths when it isn't given this. A chord would then outlast a
    /// pattern of six signs, and Pick would read past its end at the seventh eighth.
    /// </summary>
    private const int Bar = 6;

    private const string
        Waltz = "F#5:4 E5:2 | D5:6 | F#5:4 A5:2 | E5:6 | D5:4 E5:2 | F#5:4 D5:2 | E5:4 D5:2 | C#5:4 -:2",
        Turn = "B4:2 D5:2 G5:2 | E5:6 | A4:2 C#5:2 F#5:2 | D5:6 | G4:2 B4:2 E5:2 | D5:4 E5:2 | D5:6 | -:6",
        Again = "F#5:3 E5:1 D5:2 | B4:2 D5:4 | F#5:2 A5:2 D6:2 | B5:2 A5:4 | A5:3 F#5:1 D5:2 | G5:2 F#5:2 D5:2 | E5:3 D5:1 E5:2 | C#5:4 A4:2",
        Back = "G5:2 D5:2 B4:2 | A4:2 E5:4 | F#5:2 D5:2 A4:2 | B4:2 D5:4 | E5:2 G5:2 B5:2 | A5:4 E5:2 | F#5:4 E5:2 | D5:6",
        Below = "G4:6 | E4:6 | F#4:6 | F#4:6 | E4:6 | G4:6 | F#4:6 | -:6",
        Sky = "A5:6 | B5:4 A5:2 | F#5:6 | -:6 | F#5:4 E5:2 | C#5:6 | D5:2 E5:2 F#5:2 | E5:6",
        Stars = "A5:6 | B5:4 A5:2 | A5:4 E5:2 | F#5:6 | G5:4 F#5:2 | E5:4 D5:2 | D5:6 | -:6";

    private static readonly Harmony
        Shore = new("Bm7 | Gmaj7 | Bm7 | Gmaj7", Bar),
        Boats = new("Bm7 | Gmaj7 | D | Asus | Bm7 | Gmaj7 | A7sus | A | G | Asus/G | D/F# | Bm7 | Em7 | A7sus | Dadd9 | D", Bar),
        Night = new("D | Gmaj7 | D | Gmaj7 | Bm7 | F#m7 | Gmaj7 | A7sus | D/F# | Gmaj7 | Asus | Bm7 | Em7 | A7sus | Dadd9 | D", Bar),
        Harbour = new("Em7 | A7sus | Dadd9 | D", Bar);

    private static readonly string[] Sway = ["0.2.3.", "0.1.3.", "0.23.."], Ripples = ["0.2132", "0.132.", "0.2.32"];

    public static Score Write()
    {
        Score score = new(quarters: 92, Bar);
        Part guitar = score.Add(new Guitar { Place = -0.2 }, level: -3, echo: 0.35);
        Part kalimba = score.Add(new Kalimba { Place = 0.25 }, level: -3, echo: 0.5);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -4, echo: 1);
        Part piano = score.Add(new Piano { Place = 0.1 }, level: -3, echo: 0.45);
        Part pad = score.Add(new Pad(), level: -6, echo: 0.5);

        guitar.Pick(Shore, Sway).Pick(Boats, Sway).Pick(Night, Ripples).Rest(4).Pick(Boats, Sway).Pick(Boats, Ripples, 0.45).Pick(Shore, Sway, 0.4).Pick(Harbour, Sway, 0.35);
        kalimba.Rest(4).Sing(Waltz, 0.6).Sing(Turn, 0.6).Rest(36).Sing(Again, 0.6).Sing(Back, 0.6);
        // The rest of 28 bars brings Below in at bar 64, under Back in the kalimba; both end with
        // the second Boats at bar 72.
        flute.Rest(20).Sing(Sky).Sing(Stars).Rest(28).Sing(Below, 0.5);
        piano.Rest(36).Pick(Shore, ["0.2.3."], 0.4).Sing(Waltz, 0.6).Sing(Turn, 0.6);
        pad.Hold(Shore).Hold(Boats).Hold(Night).Hold(Shore).Hold(Boats).Hold(Boats).Hold(Shore).Hold(Harbour);
        return score;
    }
}
