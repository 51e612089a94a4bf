/*
 * Builds a short score for a change of screen, anew on each call. Nothing sounds until Play is
 * called on the result. The order of Add matters, since the count of parts seeds each part's
 * Random.
 */
using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>The few notes that lead from one screen's music to the next. They fit whatever comes.</summary>
public static class Transitions
{
    public static Score ToGame()
    {
        Score score = new(quarters: 92);
        // Lengths add up to 8 in both parts, like the default bar: 4 × 0.5 + 6 here, 2 + 1 + 1 + 4
        // below.
        score.Add(new Guitar(), level: 0, echo: 0.5).Sing("D4:0.5 A4:0.5 D5:0.5 E5:0.5 A5:6");
        score.Add(new Vibraphone { Place = 0.3 }, level: -4, echo: 0.7).Sing("-:2 E5:1 A5:1 D6:4", 0.5);
        return score;
    }

    public static Score ToMain()
    {
        Score score = new(quarters: 92);
        score.Add(new Guitar(), level: 0, echo: 0.5).Sing("A5:0.5 E5:0.5 D5:0.5 A4:0.5 D4:6");
        score.Add(new Vibraphone { Place = 0.3 }, level: -4, echo: 0.7).Sing("-:2 A5:1 E5:1 D5:4", 0.5);
        return score;
    }

    public static Score LevelComplete()
    {
        Score score = new(quarters: 104);
        Harmony harmony = new("G A7sus | Dadd9");
        score.Add(new Guitar { Place = -0.2 }, level: -2, echo: 0.4).Pick(harmony, ["0*.20*.2"]);
        // Each side of the bar line adds up to 8 again, beside the harmony's two sides.
        score.Add(new Marimba { Place = 0.2 }, level: -1, echo: 0.4).Sing("B4:1 D5:1 G5:2 E5:1 F#5:1 A5:2 | F#5:1 A5:1 D6:6");
        score.Add(new Pad { Rise = 0.3 }, level: -8, echo: 0.5).Hold(harmony);
        return score;
    }
}
