namespace Norvale.Content.Levels;

/// <summary>How hard each level is meant to be: a gentle climb in waves, so that after a hard level comes a rest.</summary>
public readonly record struct LevelPlan(int Letters, int Words)
{
    /// <summary>From this level on, counted from 1, so many letters and words are usual.</summary>
    private static readonly (int Level, double Letters, double Words)[] Climb =
    [
        (1, 3, 2), (5, 3, 3), (6, 4, 3.2), (12, 4.6, 4.8), (30, 5.1, 6), (90, 5.7, 7.6), (220, 6.1, 8.6), (450, 6.5, 9.6), (700, 6.8, 10.4),
        (1000, 7, 10.6),
    ];

    /// <summary>Two rhythms that rarely meet, so that nobody can tell what comes next. The first peaks where a level is marked as hard.</summary>
    private static readonly double[] Wave = [0, 0.2, -0.3, 0.35, 0.1, -0.6, 0, 0.3, 0.75, -0.4], Ripple = [0, 0.2, -0.1, 0.15, -0.25, 0.1, -0.15];

    /// <summary>How many more words a hard level has than is usual.</summary>
    private const double HardWords = 2;

    private static readonly (int Fewest, int Most)[] WordsByLetters = [(2, 3), (3, 5), (5, 8), (6, 11), (8, 13)];

    /// <summary>The most words of three letters: they are found at once, and soon there would be nothing else.</summary>
    public int ShortWords => Letters < 5 ? Words : Letters == 5 ? Words / 2 : Letters == 6 ? (Words + 1) / 3 : (Words + 1) / 4;

    public static LevelPlan For(int level, Language language)
    {
        double wave = level < 10 ? 0 : Wave[level % Wave.Length] + Ripple[level % Ripple.Length];
        (double usualLetters, double usualWords) = Usual(level);
        int letters = (int)Math.Round(Math.Clamp(usualLetters + wave, language.SkipsSmallWheels && level > 12 ? 5 : 4, 7));
        bool isHard = level > 20 && level % Wave.Length == Array.IndexOf(Wave, Wave.Max());
        double words = usualWords * language.Plenty + (isHard ? HardWords : wave);
        (int fewest, int most) = WordsByLetters[letters - 3];
        return new LevelPlan(letters, (int)Math.Round(Math.Clamp(words, fewest * language.Plenty, most)));
    }

    private static (double Letters, double Words) Usual(int level)
    {
        int next = Math.Max(1, Array.FindIndex(Climb, step => level <= step.Level));
        ((int from, double letters, double words), (int to, double moreLetters, double moreWords)) = (Climb[next - 1], Climb[next]);
        double share = (level - from) / (double)(to - from);
        return (letters + share * (moreLetters - letters), words + share * (moreWords - words));
    }
}
