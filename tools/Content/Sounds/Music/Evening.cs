using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: the last light, and much time between the notes.</summary>
public static class Evening
{
    private const string
        Light = "-:4 B4:2 D5:2 | E5:8 | -:2 D5:2 B4:2 A4:2 | F#4:8 | -:4 B4:2 D5:2 | G5:6 E5:2 | -:2 E5:2 D5:2 C5:2 | B4:8",
        Hills = "E5:6 G5:2 | F#5:8 | D5:6 F#5:2 | B4:8 | -:2 C5:2 E5:2 G5:2 | D5:8 | E5:4 D5:2 B4:2 | A4:8";

    public static Score Write()
    {
        Score score = new(quarters: 58, bars: 36);
        Part bells = score.Add(new Vibraphone { Place = 0.2 }, level: -2, echo: 0.6);
        Part piano = score.Add(new Piano { Place = -0.1 }, level: 0, echo: 0.5);
        Part flute = score.Add(new Flute { Place = 0.35 }, level: -1, echo: 1);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.6);
        Harmony light = new("Em9 | Cmaj7 | Gadd9 | D | Em9 | Cmaj7 | Am7 | Bm7"), hills = new("Cmaj7 | D | Bm7 | Em7 | Am7 | G/B | Cmaj7 | D7sus");
        string[] drops = ["0..2.3..", "0.2..3..", "0...3.2."];

        piano.Pick(0, light, drops, 0.4).Pick(8, hills, drops, 0.4).Pick(16, light, drops, 0.45).Pick(24, hills, drops, 0.4).Pick(32, new Harmony("Em9 | Cmaj7 | Gadd9 | G"), ["0..2.3.."], 0.35);
        bells.Sing(0, Light, 0.6).Sing(24, Hills, 0.6);
        flute.Sing(8, Hills, 0.7);
        bells.Sing(16, Light, 0.6);
        flute.Sing(33, "-:4 E5:2 D5:2 | B4:8", 0.5);
        pad.Hold(0, light).Hold(8, hills).Hold(16, light).Hold(24, hills).Hold(32, new Harmony("Em9 | Cmaj7 | Gadd9 | G"));
        return score;
    }
}
