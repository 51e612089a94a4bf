namespace Norvale.Content.Levels;

/// <summary>Knows which levels ask for a word, to find words that a player has not just seen, nor too often, nor with the same others.</summary>
public sealed class WordUses(Lexicon lexicon)
{
    /// <summary>No word comes in more crosswords.</summary>
    private const int Most = 45;

    /// <summary>So many levels away a word is as good as new.</summary>
    private const double Memory = 30;

    private readonly List<int>[] _levels = [.. lexicon.Words.Select(static _ => new List<int>())];

    public void Add(Level level)
    {
        foreach (Word word in level.Words)
        {
            _levels[word.Id].Add(level.Number);
        }
    }

    public void Remove(Level level)
    {
        foreach (Word word in level.Words)
        {
            _levels[word.Id].Remove(level.Number);
        }
    }

    /// <summary>1 for a word that is new in a level, below 0 for one that comes too often.</summary>
    public double FreshnessAt(int number, Word word)
    {
        List<int> levels = _levels[word.Id];
        // Long words are remembered twice as long.
        double memory = word.Text.Length > 4 ? 2 * Memory : Memory, nearest = memory;
        foreach (int level in levels)
        {
            nearest = Math.Min(nearest, Math.Abs(level - number));
        }
        return levels.Count >= Most ? -20 : nearest / memory - (nearest <= 10 ? 2 : 0) - Math.Pow(levels.Count / 25.0, 2);
    }

    /// <summary>How many of the words each other level has, for those that have several.</summary>
    public Dictionary<int, int> SharedWith(IEnumerable<Word> words)
    {
        Dictionary<int, int> shared = [];
        foreach (int level in words.SelectMany(word => _levels[word.Id]))
        {
            shared[level] = shared.GetValueOrDefault(level) + 1;
        }
        return shared;
    }

    public int Count(Word word, HashSet<int> levels) => _levels[word.Id].Count(levels.Contains);
}
