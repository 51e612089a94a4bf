/*
 * Lists the sounds of choosing letters, of shuffling them and of each outcome for a word, from a
 * wrong one to a combo or a bonus. Effects for single letters are made from Scale, one variant per
 * note, while most others give their notes directly. Stir builds the shuffle from two runs of
 * tiles with a drum between them. EffectFiles numbers the variants in the order given here and
 * renders them, so that order is part of what the game sees.
 */
using Norvale.Content.Sounds.Instruments;
using static Norvale.Services.Audio.AudioActionType;

namespace Norvale.Content.Sounds.Effects;

/// <summary>Tracing letters, and what becomes of the word.</summary>
public static class WordSounds
{
    /// <summary>A step for each letter. Every other sound and all music fit these notes, so a word is never out of tune.</summary>
    private static readonly string[] Scale = ["A4", "B4", "D5", "E5", "F#5", "A5", "B5", "D6"];

    /// <summary>
    /// "letter" and "letter-back" take their variants from the same scale, so one number means one
    /// note in both: "letter-3" and "letter-back-3" are D5. A change to the scale alters both. The
    /// combos grow in notes and in ring, and the third has four variants. "word-found" has a weight
    /// of its own, as loud as a Feast but written as WAV. In the shuffles five inward tiles run
    /// from 0.04 to 0.22 seconds, before the drum at 0.26; a sixth would fall on 0.265, after it.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("letter", Weight.Touch, [.. Scale.Select(static note => new Sketch().Play(new Kalimba(), note))], SelectCharacter),
        new("letter-back", Weight.Breath, [.. Scale.Select(static note => new Sketch().Play(new Kalimba(), note, held: 0.05, strength: 0.4))], UnselectCharacter),
        new("shuffle", Weight.Touch,
            [Stir("A6 D7 F#6 B6 E7", "D7 A6 E7 B6"), Stir("E7 B6 A6 D7 F#6", "B6 E7 A6 D7"), Stir("D7 F#6 B6 E7 A6", "E7 B6 D7 F#6")],
            Shuffle),

        // The letters fly for three tenths of a second; then one of the following four sounds.
        new("word-fly", Weight.Breath,
            [.. new[] { "D5 E5 F#5 A5", "D5 F#5 A5 B5", "A4 D5 E5 A5" }
                .Select(static notes => new Sketch().Play(new Air { Bend = 14 }, "D6", held: 0.4).Play(new Kalimba(), notes, gap: 0.07, strength: 0.35))],
            WordSuccessFly),
        new("word-found", Weight.Find,
            [.. new[] { "D5 F#5 A5", "A4 D5 F#5", "D5 E5 A5" }
                .Select(static notes => new Sketch().Play(new Marimba(), "D4 A4", gap: 0.02).Play(new Vibraphone(), notes, gap: 0.03, held: 0.7))],
            WordSuccessFinish, WordBonus),
        new("combo-1", Weight.News, new Sketch().Play(new Marimba(), "D4 A4", gap: 0.02).Play(new Vibraphone(), "F#5 A5 D6", gap: 0.06, held: 0.8), WordCombo1),
        new("combo-2", Weight.News, new Sketch().Play(new Marimba(), "D4 A4 D5", gap: 0.02).Play(new Vibraphone(), "F#5 A5 B5 D6", gap: 0.06, held: 0.9), WordCombo2),
        new("combo-3", Weight.Feast,
            [.. new[] { "F#5 A5 B5 D6 F#6", "D5 F#5 A5 D6 E6", "A5 F#5 B5 A5 D6", "B5 A5 D6 E6 A6" }
                .Select(static notes => new Sketch().Play(new Marimba(), "D4 A4 D5 F#5", gap: 0.02).Play(new Vibraphone(), notes, gap: 0.06, held: 1.1).Play(new Guitar(), "D4 A4 D5 F#5 A5", gap: 0.025))],
            WordCombo3),

        new("word-wrong", Weight.Touch, new Sketch().Play(new Marimba(), "E4 D4", gap: 0.13, held: 0.09).Play(new Woodblock(), "E4 D4", gap: 0.13, strength: 0.3), WordFailed),
        new("word-again", Weight.Touch, new Sketch().Play(new Marimba(), "A4 A4", gap: 0.12, held: 0.12), WordAlreadyFound),

        new("praise", Weight.Touch, new Sketch().Play(new Guitar(), "A4 D5 E5 F#5 A5", gap: 0.06), EncouragingWordShow),
        new("glow", Weight.Breath, new Sketch().Play(new Air { Bend = 10, Peak = 0.7 }, "A5", held: 0.7).Play(new Vibraphone(), "D5 A5 D6", gap: 0.16, held: 0.9, strength: 0.4), EncouragingShineIn),
        new("glow-out", Weight.Touch, new Sketch().Play(new Vibraphone(), "A5 F#5 D5", gap: 0.13, held: 0.35, strength: 0.35), EncouragingShineOut),

        new("bonus-word", Weight.News, new Sketch().Pack().Play(new Vibraphone(), "A5 D6", at: 0.1, gap: 0.08, held: 0.5, strength: 0.35), BonusWordFlyFinish),
        new("bonus-task", Weight.Feast, new Sketch().Play(new Marimba(), "D4 A4 D5", gap: 0.1).Play(new Vibraphone(), "F#5 A5 D6 A5 D6", gap: 0.1, held: 1), BonusWordTaskComplete),
    ];

    /// <summary>The letters run together like tiles on a table, and out again.</summary>
    private static Sketch Stir(string inwards, string outwards) =>
        new Sketch().Play(new Air { Peak = 0.5, Width = 1.4 }, "A5", held: 0.6, strength: 0.4)
            .Play(new Paper(), "A6", held: 0.55, strength: 0.5)
            .Play(new Tile(), inwards, at: 0.04, gap: 0.045, strength: 0.5)
            .Play(new Drum(), "D4", at: 0.26, strength: 0.4)
            .Play(new Tile(), outwards, at: 0.34, gap: 0.06, strength: 0.35);
}
