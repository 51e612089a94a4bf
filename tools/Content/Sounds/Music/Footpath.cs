/*
 * Writes 52 bars in which one guitar and the pad carry the chords throughout, while the other
 * parts come and go above them. The chords make a round of Gate, Down, Home and Ridge, then Gate,
 * Down and Home again, and close with Bench. A part's place in that round depends on the sum of
 * its earlier bars, so a changed length shifts whatever follows it in the same chain.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: two guitars on their way downhill, in no hurry.</summary>
public static class Footpath
{
    /// <summary>
    /// Tune and Return share their first six bars. Tune closes on E5 over the A7sus that ends Down,
    /// Return on D5 over the Dadd9 that ends Home, so they can't trade places freely.
    /// </summary>
    private const string
        Tune = "D5:1 E5:1 F#5:1 A5:3 F#5:2 | E5:4 C#5:2 E5:2 | D5:1 E5:1 F#5:1 B5:3 A5:2 | F#5:6 -:2"
            + "| B4:1 D5:1 G5:1 B5:3 A5:2 | A5:1 F#5:3 D5:4 | E5:1 F#5:1 G5:1 F#5:3 E5:2 | E5:6 -:2",
        Return = "D5:1 E5:1 F#5:1 A5:3 F#5:2 | E5:4 C#5:2 E5:2 | D5:1 E5:1 F#5:1 B5:3 A5:2 | F#5:6 -:2"
            + "| B4:1 D5:1 G5:1 B5:3 A5:2 | A5:1 F#5:3 D5:4 | E5:1 F#5:1 G5:2 F#5:2 E5:2 | D5:6 -:2",
        Clouds = "F#5:6 D5:2 | E5:8 | D5:4 B4:2 D5:2 | A4:6 -:2 | G4:2 B4:2 E5:4 | A5:4 F#5:2 E5:2 | F#5:4 D5:4 | E5:6 -:2",
        Hum = "F#4:8 | E4:8 | F#4:4 D5:4 | A4:8 | B4:8 | A4:8 | G4:4 A4:4 | F#4:8",
        Last = "-:4 D5:1 E5:1 F#5:2 | A5:6 -:2 | -:4 E5:2 F#5:2 | D5:8";

    private static readonly Harmony
        Gate = new("Dadd9 | Asus | Bm7 | A7sus"),
        Down = new("D | A5/C# | Bm7 | D/A | Gmaj7 | D/F# | Em7 | A7sus"),
        Home = new("D | A5/C# | Bm7 | D/A | Gmaj7 | D/F# | Em7 A7sus | Dadd9"),
        Ridge = new("Bm7 | Asus | Gadd9 | D/F# | Em7 | D/F# | Gmaj7 | A7sus Asus"),
        Bench = new("Dadd9 | G/D | Dadd9 | D");

    private static readonly string[]
        Walk = ["0.2.3.12", "0.213.2.", "0.2.3.2.", "0.32.123"],
        Answers = ["...3...4", "..4..3..", "....3.4.", "...4.3.."];

    public static Score Write()
    {
        Score score = new(quarters: 80);
        Part guitar = score.Add(new Guitar { Place = -0.4 }, level: -2, echo: 0.35);
        Part second = score.Add(new Guitar { Place = 0.45 }, level: -7, echo: 0.4);
        Part kalimba = score.Add(new Kalimba { Place = 0.15 }, level: -3, echo: 0.5);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -4, echo: 1);
        Part piano = score.Add(new Piano(), level: -6, echo: 0.45);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.5);

        // Pick doesn't take the same pattern twice running, so the two for Bench alternate,
        // whichever chance puts first.
        guitar.Pick(Gate, Walk).Pick(Down, Walk).Pick(Home, Walk).Pick(Ridge, Walk, 0.45).Pick(Gate, Walk).Pick(Down, Walk).Pick(Home, Walk).Pick(Bench, ["0.2.3...", "0..2.3.."], 0.4);
        second.Rest(12).Pick(Home, Answers).Pick(Ridge, Answers).Pick(Gate, Answers).Pick(Down, Answers).Pick(Home, Answers);
        kalimba.Rest(4).Sing(Tune).Sing(Return).Rest(20).Sing(Return);
        flute.Rest(20).Sing(Clouds).Rest(4).Sing(Tune, 0.6);
        piano.Rest(20).Ground(Ridge).Rest(12).Sing(Hum, 0.5).Sing(Last, 0.5);
        pad.Hold(Gate).Hold(Down).Hold(Home).Hold(Ridge).Hold(Gate).Hold(Down).Hold(Home).Hold(Bench);
        return score;
    }
}
