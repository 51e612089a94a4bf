/*
 * Writes the 48 bars of the main theme, which MusicFiles turns into a loop. The piano opens alone
 * with the melody, the flute repeats and widens it, and the bells bring it back after a quieter
 * middle over Wood. The pad holds the chords all the way through and so gives the plan that the
 * other parts must match: 4, 8, 8, 8, 8, 8 and 4 bars.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>The music of the main screen: a walk out into the morning.</summary>
public static class MainTheme
{
    private const string
        Head = "D5:3 E5:1 F#5:4 | A5:6 F#5:2 | E5:3 D5:1 E5:4 | -:6 A4:2",
        Call = "D5:3 E5:1 F#5:4 | A5:3 F#5:1 E5:2 D5:2 | B4:3 D5:1 G5:2 F#5:2 | E5:6 A4:2",
        Answer = "D5:3 E5:1 F#5:2 A5:2 | B5:3 A5:1 F#5:4 | G5:2 F#5:1 E5:1 F#5:1 E5:3 | D5:6 -:2",
        Below = "F#4:3 G4:1 A4:2 D5:2 | D5:3 D5:1 A4:4 | B4:2 A4:1 G4:1 A4:1 G4:3 | F#4:6 -:2",
        Between = "-:4 A4:2 B4:2 | -:8 | -:8 | -:2 A4:1 B4:1 C#5:4 | -:8 | -:4 B4:2 D5:2 | -:8 | -:2 F#4:1 A4:1 E5:4",
        View = "B5:6 A5:2 | F#5:6 E5:2 | G5:3 F#5:1 E5:4 | D5:6 -:2 | D5:2 G5:2 B5:4 | A5:5 F#5:1 D5:2 | E5:3 F#5:1 G5:4 | E5:4 C#5:2 A4:2",
        Shade = "-:2 F#5:2 E5:2 D5:2 | C#5:6 -:2 | -:2 E5:2 D5:2 B4:2 | A4:6 -:2 | -:2 G4:2 B4:2 D5:2 | D5:3 E5:5 | A4:2 C#5:2 D5:2 F#5:2 | E5:6 A4:2",
        Home = "-:4 F#4:2 A4:2 | B4:6 -:2 | -:4 F#5:2 E5:2 | D5:8";

    private static readonly Harmony
        Door = new("Dadd9 | G/D | Dadd9 | A7sus"),
        Path = new("Dadd9 | Bm7 | Gadd9 | A7sus A | D/F# | Gmaj7 | Em7 A7sus | Dadd9"),
        Hill = new("Gmaj7 | D/F# | Em7 | Bm7 | G | D/F# | Em7 | A7sus A"),
        Wood = new("Bm7 | F#m7 | Gmaj7 | D/F# | Em7 | A9sus | F#m7 Bm7 | Em7 A7sus"),
        Gate = new("Dadd9 | G/D | Dadd9 | D");

    /// <summary>
    /// A star strikes all voices of the chord, each 0.09 of an eighth after the one before, so it
    /// sounds as a quick strum.
    /// </summary>
    private static readonly string[]
        Steps = ["0.2.3.2.", "0.213.2.", "0.2.3.1.", "0.32.3.."],
        Strides = ["0.213.23", "0.2.31.2", "0.132.3.", "0.2.3.2*"];

    public static Score Write()
    {
        Score score = new(quarters: 70);
        Part guitar = score.Add(new Guitar { Place = -0.25 }, level: -3, echo: 0.35);
        Part piano = score.Add(new Piano { Place = 0.1 }, level: -2, echo: 0.4);
        Part leftHand = score.Add(new Piano(), level: -6, echo: 0.4);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -3, echo: 0.9);
        Part bells = score.Add(new Vibraphone { Place = 0.4 }, level: -4, echo: 0.6);
        Part pad = score.Add(new Pad(), level: -6, echo: 0.5);

        guitar.Pick(Door, Steps).Pick(Path, Steps).Pick(Path, Strides).Pick(Hill, Strides).Rest(8).Pick(Path, Steps).Pick(Gate, ["0.2.3...", "0..2.3.."], 0.4);
        // Between begins its notes only while the flute holds one of its own in Call and Answer,
        // so changing either melody means checking the other.
        piano.Sing(Head, 0.6).Sing(Call).Sing(Answer).Sing(Between, 0.45).Rest(8).Sing(Shade, 0.6).Rest(8).Sing(Home, 0.45);
        leftHand.Rest(28).Ground(Wood);
        // Rest counts whole bars, so the upbeat to Call needs a bar of its own, filled up with 6
        // eighths of rest because Sing refuses a short one.
        flute.Rest(11).Sing("-:6 A4:2").Sing(Call).Sing(Answer).Sing(View, 0.8).Rest(12).Sing(Below, 0.6);
        // The lift puts the bells 12 semitones above the pad, which holds the same chords.
        bells.Rest(28).Hold(Wood, 0.3, lift: 12).Sing(Call).Sing(Answer);
        pad.Hold(Door).Hold(Path).Hold(Path).Hold(Hill).Hold(Wood).Hold(Path).Hold(Gate);
        return score;
    }
}
