namespace Norvale.Content.Levels;

/// <summary>Counts in a pack what a player would be tired of.</summary>
public sealed class PackFigures(Lexicon lexicon, IReadOnlyList<Crossword> levels)
{
    /// <summary>Levels 28, 38 and so on are marked as hard.</summary>
    private const int FirstHard = 28, Wave = 10;

    private readonly string[][] _levels = [.. levels.Select(static level => level.Words.Select(static word => word.Text).ToArray())];

    public int Levels => _levels.Length;

    /// <summary>Levels that have half their words from one single earlier level.</summary>
    public int Repeats => _levels.Index().Count(level =>
        _levels.Take(level.Index).Any(earlier => level.Item.Count(earlier.Contains) * 2 >= level.Item.Length));

    /// <summary>Words that one of the ten levels before asked for too.</summary>
    public int SoonAgain => _levels.Index().Sum(level =>
        level.Item.Count(word => _levels[Math.Max(0, level.Index - 10)..level.Index].Any(earlier => earlier.Contains(word))));

    /// <summary>Levels with two forms of one word, or with words that differ only in their ending.</summary>
    public int Forms => _levels.Count(words => words
        .SelectMany(word => lexicon.Words.TryGetValue(word, out Word? known) ? known.Stems : [])
        .GroupBy(static stem => stem)
        .Any(static stem => stem.Count() > 1));

    /// <summary>How many words a hard level has more than the other nine of its ten.</summary>
    public double HardWords => Enumerable.Range(0, (Levels - FirstHard) / Wave)
        .Select(static i => FirstHard - 1 + i * Wave)
        .Average(hard => _levels[hard].Length - (_levels[(hard - 7)..(hard + 3)].Sum(static words => words.Length) - _levels[hard].Length) / (Wave - 1.0));

    public IReadOnlyList<(string Text, int Count)> Frequency { get; } =
        [.. levels.SelectMany(static level => level.Words).CountBy(static word => word.Text).OrderByDescending(static word => word.Value).Select(static word => (word.Key, word.Value))];

    public double WordsOf(Range range) => _levels[range].Average(static words => words.Length);

    public double ShareOfShortWords(Range range) =>
        _levels[range].SelectMany(static words => words).Average(static word => word.Length == Lexicon.ShortestWord ? 1.0 : 0);
}
