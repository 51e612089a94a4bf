/*
 * Lists the sounds of the hints, of the planes and parachutes and of the panel beside the board,
 * each with its weight and the actions that play it. The list only describes them; EffectFiles
 * renders the strokes and sets the loudness, so strength matters between the strokes of one
 * sketch.
 */
using Norvale.Content.Sounds.Instruments;
using static Norvale.Services.Audio.AudioActionType;

namespace Norvale.Content.Sounds.Effects;

/// <summary>Lamp, finger, parachutes and planes, and the counters beside the board.</summary>
public static class HintSounds
{
    /// <summary>
    /// Times count from the start of the sketch, not from the previous Play: in "finger" both
    /// strokes sound together. The notes of "parachutes" fall from 0.2 to 1.88 seconds, within the
    /// 2.4 of the air. "landing" has six variants, one for each note.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("lamp", Weight.News, new Sketch().Play(new Woodblock(), "D5", strength: 0.4).Play(new Vibraphone(), "A5 E6", at: 0.05, gap: 0.08, held: 0.8), HintLighting),
        new("finger", Weight.Touch, new Sketch().Play(new Woodblock(), "A4").Play(new Marimba(), "D4"), HintWandSmash),
        new("finger-letter", Weight.Touch, new Sketch().Play(new Vibraphone(), "F#5 A5", at: 0.04, held: 0.5), HintFingerClickAnimation),
        new("plane", Weight.Breath, new Sketch().Play(new Air { Bend = 7, Flutter = 24, Width = 0.6 }, "A3", held: 1.7).Play(new Air { Bend = 9, Peak = 0.6 }, "A5", held: 1.6, strength: 0.5), HintPlaneStart),
        new("parachutes", Weight.Breath, new Sketch().Play(new Air { Bend = -9, Flutter = 2.5, Peak = 0.2 }, "E6", held: 2.4).Play(new Kalimba(), "F#5 E5 D5 B4 A4", at: 0.2, gap: 0.42, strength: 0.15), ParachuteFly),
        new("landing", Weight.Touch,
            [.. new[] { "D5", "E5", "F#5", "A5", "B5", "D6" }.Select(static note => new Sketch().Play(new Marimba(), "D4", strength: 0.35).Play(new Kalimba(), note, at: 0.015))],
            ParachuteFinish),
        new("counter-down", Weight.Touch, new Sketch().Play(new Kalimba(), "A5 D5", gap: 0.09, held: 0.3), FireflyShow),
        new("panel-in", Weight.Breath, new Sketch().Play(new Air { Bend = 8, Peak = 0.7 }, "A5", held: 0.4).Play(new Woodblock(), "A4", at: 0.34, strength: 0.35), PlayerItemsPanelIn),
        new("panel-out", Weight.Breath, new Sketch().Play(new Woodblock(), "D4", strength: 0.2).Play(new Air { Bend = -8, Peak = 0.3 }, "E6", held: 0.4), PlayerItemsPanelOut),
    ];
}
