/*
 * Lists the sounds of buttons, dialogs, notices and changes of screen. An entry joins a file name
 * and a weight to one or more sketches and to the actions that play them, and EffectFiles renders
 * it. The weight sets the loudness and also the format: the two Feast entries here become stereo
 * Opus files, the others mono WAV files. Sounds that turn a page share their beginning through
 * Page and add their own last stroke.
 */
using Norvale.Content.Sounds.Instruments;
using static Norvale.Services.Audio.AudioActionType;

namespace Norvale.Content.Sounds.Effects;

/// <summary>Buttons, dialogs and the way from screen to screen.</summary>
public static class ScreenSounds
{
    /// <summary>
    /// Longer sounds are layered by their start times. In "level-complete" the guitar strums from 0
    /// to 0.225 seconds, the marimba plays from 0.3 to 0.54 and the vibraphone enters at 0.66, each
    /// after the last note before it has begun. "chapter-complete" has three chords, at 0, 0.7 and
    /// 1.4; moving one means moving both of its instruments. A gap of 0, as for the pad in
    /// "picture-opens", makes the notes one chord. "tap" has three variants, which its six actions
    /// share.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("tap", Weight.Tap, [.. new[] { "A4", "B4", "D5" }.Select(static note => new Sketch().Play(new Woodblock(), note))],
            GameplayClick, ButtonClickDefault, ButtonClickInDialogs, ButtonPlayLevelClick, ShuffleClick, NavigationPanelClick),
        new("close", Weight.Tap, new Sketch().Play(new Woodblock(), "D5 A4", gap: 0.07), Close, ButtonCloseClickInDialogs, Back),
        new("switch", Weight.Tap, new Sketch().Play(new Woodblock(), "E5 A5", gap: 0.04, strength: 0.5), SettingsSwitch, SettingsDefault),
        new("play", Weight.News, new Sketch().Play(new Marimba(), "D4 A4 D5", gap: 0.06).Play(new Guitar(), "A4 D5", at: 0.06, gap: 0.06), PlayClick),

        new("dialog", Weight.Touch, Page(6).Play(new Woodblock(), "A3", at: 0.22, strength: 0.45), DialogDefaultShow),
        new("dialog-shop", Weight.Touch, new Sketch().Play(new Marimba(), "D4 A4", gap: 0.06).Play(new Coin(), "A5 D6 E6", at: 0.1, gap: 0.07, strength: 0.3), DialogStoreShow),
        new("page-open", Weight.Touch, Page(9).Play(new Drum(), "A3", at: 0.27, strength: 0.25), DialogDictionaryOpen),
        new("page-close", Weight.Touch, Page(-9).Play(new Drum(), "D3", at: 0.25, strength: 0.4), DialogDictionaryClose),
        new("guide-in", Weight.Touch, new Sketch().Play(new Kalimba(), "F#4 A4 D5", gap: 0.09), DialogTutorialOpen),
        new("guide-out", Weight.Touch, new Sketch().Play(new Kalimba(), "D5 A4", gap: 0.09, held: 0.3), DialogTutorialClose),
        new("toast-in", Weight.Tap, new Sketch().Play(new Air { Bend = 5, Peak = 0.5 }, "D6", held: 0.22, strength: 0.5).Play(new Vibraphone(), "D5", at: 0.12, held: 0.4, strength: 0.35), NotificationWithIconShow),
        new("toast-out", Weight.Breath, new Sketch().Play(new Air { Bend = -7, Peak = 0.3, Width = 1.4 }, "D6", held: 0.25, strength: 0.5).Play(new Paper { Peak = 0.2 }, "A6", held: 0.25), NotificationWithIconHide),

        // They meet after 0.45 seconds, fast at first.
        new("clouds", Weight.Breath, new Sketch()
            .Play(new Air { Bend = -14, Peak = 0.3, Width = 1.5 }, "E6", held: 0.7)
            .Play(new Air { Bend = 5, Peak = 0.5, Width = 1.5 }, "A4", at: 0.1, held: 0.8, strength: 0.5), LoadingDialogCloudsTransition),
        new("button", Weight.Tap, new Sketch().Play(new Air { Bend = 8, Peak = 0.7 }, "A4", held: 0.25, strength: 0.4).Play(new Woodblock(), "D4", at: 0.2), ButtonShow),
        new("hard-level", Weight.News, new Sketch().Play(new Guitar(), "B3 F#4 B4 D5", gap: 0.05).Play(new Vibraphone(), "F#5", at: 0.25, held: 1), HardLevelButtonShow),
        new("text", Weight.Breath, new Sketch().Play(new Vibraphone(), "A4 E5", gap: 0.25, held: 1, strength: 0.4), TextShow),

        new("level-complete", Weight.Feast, new Sketch()
            .Play(new Guitar(), "D3 A3 D4 F#4 A4 D5", gap: 0.045, held: 3)
            .Play(new Marimba(), "D5 F#5 A5", at: 0.3, gap: 0.12)
            .Play(new Vibraphone(), "D6 A5 D6", at: 0.66, gap: 0.18, held: 1.6), FinalDialogShow),
        new("progress", Weight.Touch, new Sketch().Play(new Kalimba(), "A4 B4 D5 E5 F#5", gap: 0.08, held: 0.3), ProgressbarMove),
        new("picture-grows", Weight.News, new Sketch().Play(new Air { Bend = 12, Peak = 0.8 }, "A4", held: 1.1).Play(new Vibraphone(), "D5 A5 E6", at: 0.9, gap: 0.05, held: 1.2), FinalDialogCardScaleAnimation),
        new("picture-opens", Weight.News, new Sketch().Play(new Pad { Rise = 0.6, Fall = 1.2 }, "D4 A4 F#4", gap: 0, held: 1).Play(new Guitar(), "D4 A4 E5 F#5 A5", at: 0.5, gap: 0.07), DialogChapterCompleteShowNewBackground),
        new("chapter-complete", Weight.Feast, new Sketch()
            .Play(new Guitar(), "G3 D4 B4 D5", gap: 0.045, held: 0.8).Play(new Marimba(), "B4 D5 G5", gap: 0.12)
            .Play(new Guitar(), "A3 E4 A4 D5", at: 0.7, gap: 0.045, held: 0.8).Play(new Marimba(), "D5 E5 A5", at: 0.7, gap: 0.12)
            .Play(new Guitar(), "D3 A3 D4 F#4 A4 D5", at: 1.4, gap: 0.045, held: 3).Play(new Vibraphone(), "F#5 A5 D6 F#6", at: 1.4, gap: 0.12, held: 2), DialogChapterCompleteShow),
    ];

    /// <summary>
    /// Air and paper start together and last about 0.3 seconds. The callers add a stroke at 0.22 to
    /// 0.27, before the rustle ends. The bend is positive for what opens and negative for what
    /// closes. Play changes the sketch that it is called on, so each call has to return a new one.
    /// </summary>
    private static Sketch Page(double bend) =>
        new Sketch().Play(new Air { Bend = bend, Flutter = 17, Width = 1.6, Peak = 0.6 }, "A6", held: 0.3, strength: 0.5).Play(new Paper { Peak = 0.6 }, "D7", held: 0.32);
}
