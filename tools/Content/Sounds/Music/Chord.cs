namespace Norvale.Content.Sounds.Music;

/// <summary>A chord where it stands in the music.</summary>
/// <param name="At">In eighths from the beginning of its harmony.</param>
/// <param name="Length">In eighths.</param>
/// <param name="Bass">Its lowest note.</param>
/// <param name="Voices">The notes above, from low to high.</param>
public sealed record Chord(int At, int Length, int Bass, int[] Voices)
{
    private const int LowestBass = 40, LowestVoice = 54, HighestVoice = 69;

    /// <summary>Which notes over the root give a chord its colour. The bass has the root already.</summary>
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["5"] = [0, 7],
        ["m"] = [0, 3, 7],
        ["add9"] = [2, 4, 7],
        ["6"] = [4, 7, 9],
        ["maj7"] = [4, 7, 11],
        ["maj9"] = [2, 4, 7, 11],
        ["m7"] = [3, 7, 10],
        ["m9"] = [2, 3, 7, 10],
        ["7"] = [4, 7, 10],
        ["7sus"] = [5, 7, 10],
        ["9sus"] = [2, 5, 7, 10],
        ["sus"] = [0, 5, 7],
    };

    /// <summary>A second note for the bass: of the voices, that which lies nearest to a fifth over the first.</summary>
    public int Fifth => Voices.Select(pitch => Bass + (pitch - Bass) % 12).MinBy(pitch => Math.Abs(pitch - Bass - 7));

    /// <param name="name">Such as "D", "Bm7", "D/F#".</param>
    /// <param name="at">In eighths.</param>
    /// <param name="length">In eighths.</param>
    /// <param name="before">The chord that it follows: every voice goes as short a way as it can.</param>
    public static Chord Read(string name, int at, int length, Chord? before)
    {
        string[] parts = name.Split('/');
        int rootLength = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        int root = Pitch.Class(parts[0][..rootLength]);
        int bass = Pitch.Class(parts[^1][..Math.Min(parts[^1].Length, parts.Length > 1 ? 2 : rootLength)]);
        int[] notes = [.. Kinds[parts[0][rootLength..]].Select(step => (root + step) % 12)];
        int[] voices = Spread(notes).MinBy(voices => Distance(voices, before?.Voices ?? [57, 62, 66]))!;
        return new Chord(at, length, LowestBass + (bass - LowestBass % 12 + 12) % 12, voices);
    }

    /// <summary>Every way to lay these notes into the range of the voices.</summary>
    private static IEnumerable<int[]> Spread(int[] notes)
    {
        IEnumerable<int[]> ways = [[]];
        foreach (int note in notes)
        {
            ways = ways.SelectMany(way => Enumerable.Range(LowestVoice, HighestVoice - LowestVoice + 1)
                .Where(pitch => pitch % 12 == note)
                .Select(pitch => way.Append(pitch).Order().ToArray()));
        }
        return ways;
    }

    private static double Distance(int[] voices, int[] before)
    {
        double ways = voices.Sum(pitch => before.Min(other => Math.Abs(other - pitch))) + before.Sum(pitch => voices.Min(other => Math.Abs(other - pitch)));
        double crowded = voices.Zip(voices.Skip(1), static (low, high) => high - low).Count(static step => step < 3);
        return ways + 1.5 * crowded + 0.3 * Math.Abs(voices.Average() - 62);
    }
}
