namespace Norvale.Content.Levels;

/// <summary>How hard each level is meant to be: a gentle climb in waves, so that after a hard level comes a rest.</summary>
public readonly record struct LevelPlan(int Letters, int Words)
{
    /// <summary>From this level on, counted from 1, this many letters are usual.</summary>
    private static readonly (int Level, double Letters)[] Climb =
        [(1, 3), (5, 3), (6, 4), (12, 4.6), (30, 5.1), (90, 5.7), (220, 6.1), (450, 6.5), (1000, 7)];

    /// <summary>Two rhythms that rarely meet, so that nobody can tell what comes next.</summary>
    private static readonly double[] Wave = [0, 0.2, -0.3, 0.35, 0.1, -0.6, 0, 0.3, 0.55, -0.4], Ripple = [0, 0.2, -0.1, 0.15, -0.25, 0.1, -0.15];

    private static readonly (int Fewest, int Most)[] WordsByLetters = [(2, 3), (3, 5), (5, 8), (7, 11), (10, 14)];

    public static LevelPlan For(int level, bool skipsSmallWheels)
    {
        double wave = level < 10 ? 0 : Wave[level % Wave.Length] + Ripple[level % Ripple.Length];
        double letters = Math.Clamp(UsualLetters(level) + wave, skipsSmallWheels && level > 12 ? 5 : 4, 7);
        int wheel = (int)Math.Round(letters);
        (int fewest, int most) = WordsByLetters[wheel - 3];
        // Within one size of wheel the crossword grows too, by the level's place in the climb and in the wave.
        double share = Math.Clamp(letters - wheel + 0.5, 0, 1) * 0.6 + Math.Min(1, level / 700.0) * 0.4;
        return new LevelPlan(wheel, fewest + (int)Math.Round(share * (most - fewest)));
    }

    private static double UsualLetters(int level)
    {
        for (int i = 1; i < Climb.Length; i++)
        {
            ((int from, double low), (int to, double high)) = (Climb[i - 1], Climb[i]);
            if (level <= to)
            {
                return low + (high - low) * (level - from) / (to - from);
            }
        }
        return Climb[^1].Letters;
    }
}
