using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>The music of the main screen: a walk out into the morning.</summary>
public static class MainTheme
{
    private const string
        Call = "D5:3 E5:1 F#5:4 | A5:3 F#5:1 E5:2 D5:2 | B4:3 D5:1 G5:2 F#5:2 | E5:6 A4:2",
        Answer = "D5:3 E5:1 F#5:2 A5:2 | B5:3 A5:1 F#5:4 | G5:2 F#5:1 E5:1 F#5:1 E5:3 | D5:6 -:2",
        BelowAnswer = "F#4:3 G4:1 A4:2 D5:2 | D5:3 D5:1 A4:4 | B4:2 A4:1 G4:1 A4:1 G4:3 | F#4:6 -:2",
        Echoes = "-:4 A4:2 B4:2 | -:8 | -:8 | -:2 A4:1 B4:1 C#5:4 | -:8 | -:4 B4:2 D5:2 | -:8 | -:2 F#4:1 A4:1 E5:4",
        Flight = "B5:6 A5:2 | F#5:6 E5:2 | G5:3 F#5:1 E5:4 | D5:6 -:2 | D5:2 G5:2 B5:4 | A5:5 F#5:1 D5:2 | E5:3 F#5:1 G5:4 | E5:4 C#5:2 A4:2",
        Pause = "-:2 F#5:2 E5:2 D5:2 | C#5:6 -:2 | -:2 E5:2 D5:2 B4:2 | A4:6 -:2 | -:2 G4:2 B4:2 D5:2 | F#5:3 E5:5 | A4:2 C#5:2 D5:2 F#5:2 | E5:6 A4:2";

    private static readonly string[] Steps = ["0.2.3.2.", "0.213.2.", "0.2.3.1.", "0.32.3.."], Strides = ["0.213.23", "0.2.31.2", "0.132.3.", "0.2.3.2*"];

    public static Score Write()
    {
        Score score = new(quarters: 70, bars: 48);
        Part guitar = score.Add(new Guitar { Place = -0.25 }, level: -5, echo: 0.35);
        Part piano = score.Add(new Piano { Place = 0.1 }, level: 0, echo: 0.4);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -1, echo: 0.9);
        Part bells = score.Add(new Vibraphone { Place = 0.4 }, level: -2, echo: 0.6);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.5);
        Harmony door = new("Dadd9 | G/D | Dadd9 | A7sus"), home = new("Dadd9 | G/D | Dadd9 | D");
        Harmony verse = new("Dadd9 | Bm7 | Gadd9 | A7sus A | D/F# | Gmaj7 | Em7 A7sus | Dadd9");
        Harmony flight = new("Gmaj7 | D/F# | Em7 | Bm7 | G | D/F# | Em7 | A7sus A");
        Harmony pause = new("Bm7 | F#m7 | Gmaj7 | D/F# | Em7 | A9sus | F#m7 Bm7 | Em7 A7sus");

        guitar.Pick(0, door, Steps).Pick(4, verse, Steps);
        piano.Sing(3, "-:6 A4:2").Sing(4, Call).Sing(8, Answer);

        guitar.Pick(12, verse, Strides);
        flute.Sing(11, "-:6 A4:2").Sing(12, Call).Sing(16, Answer);
        piano.Sing(12, Echoes, 0.45);

        guitar.Pick(20, flight, Strides, 0.55);
        flute.Sing(20, Flight, 0.8);

        piano.Sing(28, Pause, 0.6).Ground(28, pause, 0.35);
        bells.Hold(28, pause, 0.3, lift: 12);

        guitar.Pick(36, verse, Steps, 0.55).Pick(44, home, ["0.2.3...", "0..2.3.."], 0.4);
        bells.Sing(36, Call).Sing(40, Answer);
        flute.Sing(40, BelowAnswer, 0.6);
        piano.Sing(44, "-:4 F#4:2 A4:2 | B4:6 -:2 | -:4 F#5:2 E5:2 | D5:8", 0.45);

        pad.Hold(0, door).Hold(4, verse).Hold(12, verse).Hold(20, flight).Hold(28, pause).Hold(36, verse).Hold(44, home);
        return score;
    }
}
