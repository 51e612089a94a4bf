namespace Norvale.Content.Levels;

/// <summary>Shows a pack as text, for a critical look.</summary>
public static class PackReport
{
    public static void WriteFigures(IReadOnlyList<Level> levels, TextWriter output)
    {
        foreach (IGrouping<int, Level> size in levels.GroupBy(static level => level.Wheel.Size).OrderBy(static size => size.Key))
        {
            output.WriteLine(
                $"{size.Key} letters: {size.Count()} levels, {size.Min(static level => level.Crossword.Words.Count)}"
                + $" to {size.Max(static level => level.Crossword.Words.Count)} words,"
                + $" {size.Average(static level => level.Crossword.Crossings / (double)level.Crossword.Words.Count):0.00} crossings a word,"
                + $" cells at least {size.Min(static level => level.Crossword.CellSize):0} units,"
                + $" bonus words at least {size.Min(static level => level.BonusWords)},"
                + $" {size.Average(static level => level.BonusWords):0} on average");
        }
        List<string> words = [.. levels.SelectMany(static level => level.Crossword.Words, static (_, word) => word.Text)];
        output.WriteLine(
            $"{words.Count} places for {words.Distinct().Count()} words;"
            + $" {words.Count(static word => word.Length == 3) * 100 / words.Count} % have 3 letters");
        foreach (int window in (ReadOnlySpan<int>)[5, 10, 20, 40])
        {
            output.WriteLine(
                $"known from the last {window} levels: {ShareKnown(levels, window, 3):P1},"
                + $" of the words of 5 letters and more {ShareKnown(levels, window, 5):P1}");
        }
        output.WriteLine("most frequent: " + string.Join(' ', words
            .GroupBy(static word => word)
            .OrderByDescending(static word => word.Count())
            .Take(20)
            .Select(static word => $"{word.Key} {word.Count()}")));
    }

    public static void WriteLevels(IEnumerable<Level> levels, TextWriter output)
    {
        foreach ((int index, Level level) in levels.Index())
        {
            output.WriteLine($"\n#{index + 1}  {level.Wheel.Letters.Key.ToUpperInvariant()}  {level.BonusWords} bonus words");
            output.Write(level.Crossword);
            output.WriteLine(string.Join(' ', level.Crossword.Words.Select(static word => word.Text)));
        }
    }

    private static double ShareKnown(IReadOnlyList<Level> levels, int window, int length)
    {
        string[][] words = [.. levels.Select(level =>
            level.Crossword.Words.Select(static word => word.Text).Where(word => word.Length >= length).ToArray())];
        int known = words.Select((level, i) => level.Count(word => words[Math.Max(0, i - window)..i].Any(before => before.Contains(word)))).Sum();
        return known / (double)words.Sum(static level => level.Length);
    }
}
