/*
 * Writes 72 bars over a steady marimba and bass, with the tune handed between bells, flute and
 * piano. The chords go from Rails through Tracks and Town to a still middle, Tunnel, at bar 36;
 * there marimba, brush and drum stop, and the bass only grounds the chords. At bar 44 the motion
 * returns, and Station closes the piece without percussion. Rests are counted so that each entry
 * falls on the first bar of a chord block, save for the brush, which first comes in halfway
 * through the second Rails.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>For the game: rails hum under the window, and lights pass by.</summary>
public static class NightTrain
{
    /// <summary>
    /// Dark is six bars long and needs a two-bar ending to fill Tracks: Ahead sinks to D5 and leads
    /// on, Onward climbs to D6. Signals is mostly rests, with two short notes at the end of every
    /// second bar.
    /// </summary>
    private const string
        Dark = "-:2 B4:1 E5:1 F#5:4 | A5:3 F#5:1 D5:4 | -:2 B4:1 D5:1 F#5:4 | E5:3 D5:1 A4:4 | -:2 B4:1 E5:1 G5:4 | F#5:3 A5:5",
        Ahead = Dark + "| B5:3 A5:1 F#5:2 D5:2 | F#5:3 E5:1 D5:4",
        Onward = Dark + "| B5:3 A5:1 F#5:2 A5:2 | D6:6 -:2",
        Lights = "D5:3 F#5:3 B5:2 | A5:3 E5:5 | C#5:3 E5:3 A5:2 | F#5:3 D5:5 | G5:3 F#5:1 E5:2 D5:2 | E5:3 D5:1 A4:4 | D5:1 E5:1 F#5:2 A5:4 | F#5:6 -:2",
        Below = "B4:3 D5:3 F#5:2 | E5:3 A4:5 | A4:3 C#5:3 E5:2 | D5:3 B4:5 | E5:3 D5:1 B4:4 | A4:8 | A4:2 D5:2 F#5:4 | D5:6 -:2",
        Sleeper = "B4:6 G4:2 | F#4:8 | D5:6 B4:2 | A4:8 | G4:2 B4:2 E5:4 | D5:6 F#4:2 | G4:2 B4:2 D5:2 F#5:2 | E5:8",
        Signals = "-:8 | -:6 A5:1 D6:1 | -:8 | -:6 E5:1 A5:1 | -:8 | -:6 F#5:1 A5:1 | -:8 | -:4 F#5:2 B5:2";

    private static readonly Harmony
        Rails = new("Em9 | Em7 | A9sus | A7sus"),
        Tracks = new("Em9 | D/F# | Gmaj7 | Asus | Em7 | D/F# | Gmaj7 | Bm7"),
        Town = new("Gmaj7 | Asus | D/F# | Bm7 | Em7 | A7sus | Dadd9 | D"),
        Tunnel = new("Em7 | Bm7 | Gmaj7 | D | Em7 | Bm7 | Gadd9 | A7sus"),
        Station = new("Gmaj7 | A7sus | Dadd9 | D");

    /// <summary>
    /// Sleepers and Wires have no sign for the bass, which is left to Wheels.
    /// </summary>
    private static readonly string[]
        Wheels = ["0..0..0+", "0..0..+.", "0..0+.0."],
        Sleepers = ["13.132.1", "13.21.21", "1.2132.1", "132.1.21"],
        Wires = ["...3...4", "..4...3.", "....3.4.", "..3..4.."];

    public static Score Write()
    {
        Score score = new(quarters: 106) { Freedom = 0.1 };
        Part marimba = score.Add(new Marimba { Place = -0.35 }, level: -5, echo: 0.35);
        Part bass = score.Add(new Bass(), level: -5, echo: 0.12);
        Part bells = score.Add(new Vibraphone { Place = 0.2 }, level: -3, echo: 0.55);
        Part guitar = score.Add(new Guitar { Place = 0.45 }, level: -8, echo: 0.4);
        Part flute = score.Add(new Flute { Place = 0.3 }, level: -4, echo: 1);
        Part piano = score.Add(new Piano(), level: -5, echo: 0.5);
        Part pad = score.Add(new Pad(), level: -7, echo: 0.5);
        Part brush = score.Add(new Air { Width = 1.3, Peak = 0.3, Place = -0.25 }, level: -24, echo: 0.2);
        Part drum = score.Add(new Drum { Place = 0.1 }, level: -15, echo: 0.25);

        marimba.Pick(Rails, Sleepers, 0.4).Pick(Rails, Sleepers).Pick(Tracks, Sleepers).Pick(Tracks, Sleepers).Pick(Town, Sleepers, 0.45).Pick(Rails, Sleepers)
            .Rest(8).Pick(Tracks, Sleepers).Pick(Town, Sleepers).Pick(Town, Sleepers, 0.45).Pick(Station, ["1.32..3.", "1.3.2..."], 0.4);
        bass.Rest(4).Pick(Rails, Wheels).Pick(Tracks, Wheels).Pick(Tracks, Wheels).Pick(Town, Wheels).Pick(Rails, Wheels).Ground(Tunnel).Pick(Tracks, Wheels).Pick(Town, Wheels).Pick(Town, Wheels).Ground(Station);
        bells.Rest(8).Sing(Ahead, 0.6).Sing(Onward, 0.6).Rest(12).Sing(Signals, 0.4).Sing(Onward, 0.6).Rest(8).Sing(Below, 0.5);
        guitar.Rest(16).Pick(Tracks, Wires).Rest(12).Pick(Tunnel, ["0..2..3.", "0..3..2."], 0.4).Rest(8).Pick(Town, Wires).Pick(Town, Wires);
        // Lights and Below are made to sound together over Town. From bar 52 the piano has Lights
        // and the flute Below; from bar 60 the flute takes Lights and the bells Below.
        flute.Rest(24).Sing(Lights).Rest(20).Sing(Below, 0.6).Sing(Lights);
        piano.Rest(36).Sing(Sleeper, 0.5).Rest(8).Sing(Lights, 0.6).Rest(8).Sing("-:4 D5:2 F#5:2 | E5:6 -:2 | -:4 A4:2 E5:2 | D5:8", 0.45);
        pad.Hold(Rails).Hold(Rails).Hold(Tracks).Hold(Tracks).Hold(Town).Hold(Rails).Hold(Tunnel).Hold(Tracks).Hold(Town).Hold(Town).Hold(Station);
        // Beat spreads the pattern over the bar, so 16 signs in 8 eighths make steps of half an
        // eighth. The drum's 8 signs make steps of a whole one, and the two still line up at every
        // bar.
        brush.Rest(6).Beat(30, "5.36..365.36..36", "A7").Rest(8).Beat(24, "5.36..365.36..36", "A7");
        drum.Rest(16).Beat(20, "6.....3.", "D3").Rest(8).Beat(24, "6.....3.", "D3");
        return score;
    }
}
