/*
 * Writes 68 bars for nine parts, the fullest texture being built up step by step. Marimba and pad
 * don't share the opening: the marimba starts alone, bass and kalimba join at bar 4, guitar and
 * drum at 12, flute and pad at 20. Over Water, from bar 36, the marimba and both percussion parts
 * fall silent, and the bass plays one long note a chord; then the dance starts again. The parts
 * meet only because their bars add up to the same places.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: from stall to stall, with a small dance in the step.</summary>
public static class Market
{
    /// <summary>
    /// Ask ends openly on D5 and goes with Stalls, Agree comes home to G5 and goes with Bargain.
    /// The added text must open with a bar sign, or two bars would run together and Sing would
    /// throw a FormatException.
    /// </summary>
    private const string
        Stroll = "D5:3 G5:3 F#5:2 | E5:3 D5:1 B4:4 | C5:3 E5:3 D5:2 | A4:6 B4:1 C5:1 | D5:3 G5:3 A5:2 | B5:3 G5:1 E5:4",
        Ask = Stroll + "| E5:3 G5:3 E5:2 | D5:6 -:2",
        Agree = Stroll + "| C5:1 D5:1 E5:2 F#5:3 D5:1 | G5:6 -:2",
        Beside = "B4:3 B4:3 D5:2 | B4:4 G4:4 | A4:3 C5:5 | -:8 | B4:3 B4:3 D5:2 | G5:3 E5:1 B4:4 | A4:4 C5:4 | B4:6 -:2",
        Arcade = "B5:6 A5:2 | F#5:6 D5:2 | E5:3 G5:3 B5:2 | A5:2 G5:2 D5:4 | C5:3 E5:3 G5:2 | F#5:3 D5:1 A5:4 | G5:3 E5:3 D5:2 | E5:4 F#5:2 A5:2",
        Fountain = "-:2 E5:1 G5:1 B5:4 | -:2 D5:1 F#5:1 A5:4 | -:2 C5:1 E5:1 G5:4 | F#5:3 D5:1 B4:4"
            + "| -:2 E5:1 G5:1 B5:4 | A5:3 F#5:1 G5:2 B5:2 | A5:4 E5:2 D5:2 | E5:3 D5:1 C5:2 A4:2",
        Twirl = "D5:1 E5:1 G5:1 D5:2 E5:1 G5:2 | B5:3 G5:1 E5:2 D5:2 | C5:1 E5:1 G5:1 A5:2 G5:1 E5:2 | D5:3 C5:1 A4:4"
            + "| D5:1 G5:1 A5:1 B5:2 A5:1 G5:2 | E5:3 G5:1 B5:4 | A5:3 G5:1 E5:2 C5:2 | D5:3 E5:1 F#5:2 A5:2",
        Last = "-:4 B4:1 D5:1 E5:2 | G5:6 -:2 | -:4 E5:2 D5:2 | B4:8";

    private static readonly Harmony
        Gate = new("Gadd9 | Cmaj7 | Gadd9 | D7sus"),
        Stalls = new("Gadd9 | Em7 | Am7 | D7sus | G/B | Cmaj7 | Am7 | D7sus D"),
        Bargain = new("Gadd9 | Em7 | Am7 | D7sus | G/B | Cmaj7 | Am7 D7 | Gadd9"),
        Shade = new("Em9 | Bm7 | Cmaj7 | G/B | Am7 | Bm7 | Cmaj7 | D7sus D7"),
        Water = new("Cmaj7 | Bm7 | Am7 | Gmaj7 | Cmaj7 | Bm7 Em7 | A9sus | D7sus"),
        Way = new("Gadd9 | Cmaj7 | Gadd9 | G");

    /// <summary>
    /// Only Steps has signs for the bass note and its fifth; Baskets and Strings stay on the
    /// chord's voices and leave the low notes to the bass.
    /// </summary>
    private static readonly string[]
        Steps = ["0..0..+.", "0..+..0.", "0..0+.0."],
        Baskets = ["1.23.2.3", "1.32.13.", "12.3.2.3", "1.3.21.3"],
        Strings = ["..*..*..", "..*...*.", "..*..*.3"];

    public static Score Write()
    {
        // Freedom scales the lingering in Pulse but not the slowing at the end. At 0.2 a phrase's
        // last eighths stretch by about 2 percent at most.
        Score score = new(quarters: 96) { Freedom = 0.2 };
        Part bass = score.Add(new Bass(), level: -5, echo: 0.12);
        Part marimba = score.Add(new Marimba { Place = -0.35 }, level: -5, echo: 0.35);
        Part guitar = score.Add(new Guitar { Place = 0.4 }, level: -8, echo: 0.3);
        Part kalimba = score.Add(new Kalimba { Place = 0.15 }, level: -3, echo: 0.45);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -4, echo: 0.9);
        Part piano = score.Add(new Piano { Place = 0.1 }, level: -5, echo: 0.45);
        Part pad = score.Add(new Pad(), level: -9, echo: 0.5);
        Part brush = score.Add(new Air { Width = 1.3, Peak = 0.3, Place = 0.25 }, level: -24, echo: 0.2);
        Part drum = score.Add(new Drum { Place = -0.1 }, level: -14, echo: 0.25);

        bass.Rest(4).Pick(Stalls, Steps).Pick(Bargain, Steps).Pick(Shade, Steps).Pick(Bargain, Steps).Ground(Water).Pick(Gate, Steps).Pick(Stalls, Steps).Pick(Bargain, Steps).Ground(Way);
        marimba.Pick(Gate, Baskets).Pick(Stalls, Baskets).Pick(Bargain, Baskets).Pick(Shade, Baskets, 0.45).Pick(Bargain, Baskets).Rest(8).Pick(Gate, Baskets, 0.45).Pick(Stalls, Baskets).Pick(Bargain, Baskets).Pick(Way, ["1.23.2..", "1.3.2..."], 0.4);
        guitar.Rest(12).Pick(Bargain, Strings).Pick(Shade, Strings).Pick(Bargain, Strings).Pick(Water, ["0.2.3.2.", "0.213.2."]).Rest(4).Pick(Stalls, Strings).Pick(Bargain, Strings);
        kalimba.Rest(4).Sing(Ask).Sing(Agree).Rest(8).Sing(Beside, 0.5).Rest(20).Sing(Agree);
        flute.Rest(20).Sing(Arcade).Sing(Agree).Rest(12).Sing(Twirl, 0.6);
        piano.Rest(36).Sing(Fountain, 0.6).Rest(12).Sing(Beside, 0.5).Sing(Last, 0.5);
        pad.Rest(20).Hold(Shade).Hold(Bargain).Hold(Water).Rest(4).Hold(Stalls).Hold(Bargain).Hold(Way);
        // The brush enters 10 bars before the drum, yet both stop at bar 36: 2 + 34 and 12 + 24.
        // The second time both stop at 64, before Way.
        brush.Rest(2).Beat(34, "4.6.4.64", "A7").Rest(10).Beat(18, "4.6.4.64", "A7");
        // Digits are ninths of full strength: 7 gives 0.78 on the first eighth, then 3 and 5
        // follow on the fourth and seventh.
        drum.Rest(12).Beat(24, "7..3..5.", "D3").Rest(12).Beat(16, "7..3..5.", "D3");
        return score;
    }
}
