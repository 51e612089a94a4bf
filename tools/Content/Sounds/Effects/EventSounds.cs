/*
 * Describes the sounds of the wheel and of the timed events as data, each with its file name,
 * weight, strokes and the actions that play it. EffectFiles reads the list once to name, render
 * and tabulate them. Most sketches are written in place; Spin and Fill compute theirs, because
 * their strokes have to follow a movement over time.
 */
using Norvale.Content.Sounds.Instruments;
using static Norvale.Services.Audio.AudioActionType;

namespace Norvale.Content.Sounds.Effects;

/// <summary>The wheel of fortune and the timed events.</summary>
public static class EventSounds
{
    /// <summary>
    /// A count of samples divided by the rate, which gives seconds. Fill uses it both to spread its
    /// notes and to place the closing one, so a change here moves them together.
    /// </summary>
    private const double FillSeconds = 53625.0 / Tape.Rate;

    /// <summary>
    /// Each read builds new sketches. An effect with several variants gets numbered files in the
    /// order of its notes: "event-count-1" has A5, "event-count-2" B5 and "event-count-3" D6, so
    /// reordering the notes changes what a number plays.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("wheel-open", Weight.News, new Sketch().Play(new Kalimba(), "D5 F#5 A5 D6", gap: 0.07).Play(new Marimba(), "D4 A4", gap: 0.07), DialogWheelOfFortuneOpen),
        new("wheel-click", Weight.Touch, new Sketch().Play(new Woodblock(), "A4").Play(new Marimba(), "D4 A4", gap: 0.05), WheelOfFortuneSpinClick),
        new("wheel-spin", Weight.Touch, Spin(), WheelOfFortuneSpinWheelAnimationStart),
        new("wheel-stop", Weight.News, new Sketch().Play(new Marimba(), "A4 D5 F#5 A5", gap: 0.09).Play(new Vibraphone(), "D6", at: 0.36, held: 1), WheelOfFortuneSpinWheelAnimationStop),
        new("wheel-boost", Weight.Touch, new Sketch().Play(new Kalimba(), "A5 B5 D6", gap: 0.06), WheelOfFortuneSlotBoost),

        new("event-points", Weight.Breath, new Sketch().Play(new Kalimba(), "A5", strength: 0.4), SimpleEventsCrosswordCounterShow),
        new("event-count", Weight.Breath, [.. new[] { "A5", "B5", "D6" }.Select(static note => new Sketch().Play(new Woodblock(), note, strength: 0.4))], SimpleEventsLabelCounterChange),
        new("event-ready", Weight.News, new Sketch().Play(new Vibraphone(), "D5 A5 D6", gap: 0.08, held: 0.8), SimpleEventsButtonChangeOnRewardUnlockedState),
        new("event-filling", Weight.Touch, Fill(), SimpleEventsRewardElementProgressbarFilling),
        new("event-step", Weight.News, new Sketch().Play(new Marimba(), "D5 A5", gap: 0.1).Play(new Vibraphone(), "D6", at: 0.1, held: 0.8), SimpleEventsRewardElementChangeOnFinishedState),
        new("event-arrow", Weight.Touch, new Sketch().Play(new Air { Bend = 8 }, "A5", held: 0.3).Play(new Woodblock(), "A4 D5", gap: 0.12), SimpleEventsArrowBetweenRewardElementsUnlock),
        new("event-open", Weight.Touch, new Sketch().Play(new Marimba(), "D4 F#4 A4", gap: 0.07), SimpleEventsRewardElementProgressbarOpen),
        new("event-last", Weight.Feast, new Sketch().Play(new Guitar(), "D3 A3 D4 F#4 A4 D5", gap: 0.045, held: 3).Play(new Vibraphone(), "A5 D6 F#6 A5 D6", at: 0.2, gap: 0.13, held: 1.5), SimpleEventsRewardElementChangeOnFinishedStateForFinalReward),

        new("element-in", Weight.Tap, new Sketch().Play(new Vibraphone(), "B4 F#5", gap: 0.09, held: 0.6), SimpleEventsCrosswordElementShow),
        new("element-call", Weight.Tap, new Sketch().Play(new Vibraphone(), "A4 A4", gap: 0.22, held: 0.4), SimpleEventsCrosswordElementAttentionAura),
        new("element-last-call", Weight.Touch, new Sketch().Play(new Vibraphone(), "B4 B4 B4", gap: 0.16, held: 0.3), SimpleEventsCrosswordElementAttentionAuraFinal),
        new("element-out", Weight.Touch, new Sketch().Play(new Vibraphone(), "F#5 B4", gap: 0.11, held: 0.4, strength: 0.4), SimpleEventsCrosswordElementHide),
    ];

    /// <summary>The pointer clicks at each of the eight slots, while the wheel turns two and a half times and comes to rest.</summary>
    private static Sketch Spin()
    {
        const double Turns = 2.5, Slots = 8, Seconds = 3.1;
        Sketch sketch = new Sketch().Play(new Air { Peak = 0.15, Bend = -9 }, "A5", held: Seconds * 0.8, strength: 0.2);
        // Two and a half turns of eight slots make 20 clicks, 0 to 19. Slot 20 would fall on the
        // moment of rest and has none.
        for (int slot = 0; slot < Turns * Slots; slot++)
        {
            // The cube root inverts a movement that slows down to nothing. Slot 1 comes at about
            // 0.05 seconds, slot 10, half of the way, at 0.64, and slot 19 at 1.96, so the gaps
            // widen towards the end.
            double part = 1 - Math.Cbrt(1 - slot / (Turns * Slots));
            // The two notes alternate from slot to slot, and the strength sinks with time, from
            // 0.5 at the first click to about 0.37 at the last.
            sketch.Play(new Woodblock(), slot % 2 == 0 ? "D5" : "A4", at: part * Seconds, strength: 0.5 - 0.2 * part);
        }
        return sketch;
    }

    /// <summary>The bar asks for the last part of it, as long as it has to fill.</summary>
    private static Sketch Fill()
    {
        Sketch sketch = new();
        string[] notes = ["D4", "A4", "E4", "B4", "F#4", "D5", "A4", "E5", "B4", "F#5", "D5", "A5", "E5", "B5", "F#5", "A5"];
        for (int i = 0; i < notes.Length; i++)
        {
            // Sixteen notes share the time evenly, the last one at 15/16 of it. Adding a note
            // makes them closer and leaves the length alone.
            sketch.Play(new Kalimba(), notes[i], at: i * FillSeconds / notes.Length, held: 0.15, strength: 0.4);
        }
        // Lands exactly when the time is over, one step after the last note of the run.
        return sketch.Play(new Vibraphone(), "D6", at: FillSeconds, held: 0.4, strength: 0.4);
    }
}
