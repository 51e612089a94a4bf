using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: small waves of wood, and now and then a thought over them.</summary>
public static class Brook
{
    private const string
        Thought = "D5:3 B4:1 A4:4 | G4:3 B4:1 D5:4 | E5:3 D5:1 B4:4 | A4:6 -:2 | D5:3 B4:1 A4:2 B4:2 | G4:4 B4:2 E5:2 | D5:3 C5:1 E5:4 | A4:6 -:2",
        Second = "D5:3 B4:1 A4:4 | G4:3 B4:1 D5:4 | E5:3 D5:1 G5:4 | F#5:6 D5:2 | D5:3 B4:1 A4:2 B4:2 | G4:4 B4:2 E5:2 | D5:2 C5:2 B4:2 A4:2 | G4:6 -:2",
        Over = "-:8 | D5:6 E5:2 | G5:8 | F#5:6 -:2 | -:4 E5:2 G5:2 | F#5:3 E5:1 D5:4 | E5:3 D5:1 B4:4 | A4:8",
        Under = "B4:3 G4:1 E4:4 | E4:3 G4:1 B4:4 | G4:3 G4:1 E5:4 | D5:6 A4:2 | B4:3 G4:1 D4:2 G4:2 | E4:4 G4:2 B4:2 | B4:2 A4:2 G4:2 F#4:2 | D4:6 -:2";

    private static readonly string[] Waves = ["1.3.2.3.", "1.32..3.", "1.3.2..3", "1.2.3.2."];

    public static Score Write()
    {
        Score score = new(quarters: 66, bars: 48);
        Part marimba = score.Add(new Marimba { Place = -0.3 }, level: -6, echo: 0.45);
        Part guitar = score.Add(new Guitar { Place = 0.3 }, level: -5, echo: 0.35);
        Part piano = score.Add(new Piano(), level: 0, echo: 0.45);
        Part flute = score.Add(new Flute { Place = 0.35 }, level: -1, echo: 1);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.5);
        Harmony spring = new("Gadd9 | Em7 | Cmaj7 | D7sus"), first = new("Gadd9 | Em7 | Cmaj7 | D7sus D | G/B | Cmaj7 | Am7 | D7sus D");
        Harmony second = new("Gadd9 | Em7 | Cmaj7 | D | G/B | Cmaj7 | Am7 D7sus | Gadd9");
        Harmony over = new("Em7 | Bm7 | Cmaj7 | D/F# | Am7 | Bm7 | Cmaj7 | D7sus D");

        marimba.Pick(0, spring, Waves, 0.45).Pick(4, first, Waves, 0.45).Pick(12, second, Waves, 0.45).Pick(20, over, Waves, 0.4);
        marimba.Pick(28, spring, Waves).Pick(32, second, Waves, 0.45).Pick(40, spring, Waves, 0.4).Pick(44, new Harmony("Gadd9 | Cmaj7 | Gadd9 | G"), ["1.3.2...", "1...2..."], 0.35);
        piano.Sing(4, Thought, 0.6).Sing(12, Second, 0.6);
        guitar.Ground(12, second, 0.5).Pick(20, over, ["0...2.3.", "0.2...3.", "0..2.3.."]).Ground(32, second, 0.5).Ground(40, spring, 0.4);
        flute.Sing(20, Over, 0.7).Sing(32, Second, 0.7);
        piano.Sing(32, Under, 0.4).Sing(41, "-:4 B4:2 D5:2 | E5:8 | -:4 D5:2 A4:2 | B4:8", 0.4);
        pad.Hold(0, spring, 0.5).Hold(4, first, 0.5).Hold(12, second).Hold(20, over).Hold(28, spring, 0.5).Hold(32, second).Hold(40, spring, 0.5).Hold(44, new Harmony("Gadd9 | Cmaj7 | Gadd9 | G"), 0.5);
        return score;
    }
}
