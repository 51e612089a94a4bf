namespace Norvale.Content.Levels;

/// <summary>The letters of a level and what can be spelled with them.</summary>
public sealed class Wheel
{
    private Wheel(LetterBag letters, string key, List<string> words, int known, int all) =>
        (Letters, Key, Words, KnownWords, AllWords) = (letters, key, words, known, all);

    public LetterBag Letters { get; }

    /// <summary>The most familiar word of all the letters. It always stands in the crossword.</summary>
    public string Key { get; }

    /// <summary>The words that may stand in the crossword, the key among them.</summary>
    public IReadOnlyList<string> Words { get; }

    /// <summary>How many words a player can be expected to find.</summary>
    public int KnownWords { get; }

    /// <summary>How many words count when traced.</summary>
    public int AllWords { get; }

    public int Size => Letters.Key.Length;

    /// <summary>Every wheel whose letters make a familiar word, and that is fit to be looked at.</summary>
    public static List<Wheel> FindAll(Lexicon lexicon)
    {
        LetterBag[] everyday = [.. lexicon.Familiarity.Keys.Select(static word => new LetterBag(word))];
        string[] everydayWords = [.. lexicon.Familiarity.Keys];
        LetterBag[] all = [.. lexicon.All.Select(static word => new LetterBag(word))];
        LetterBag[] known = [.. lexicon.Known.Select(static word => new LetterBag(word))];
        return [.. everydayWords
            .GroupBy(static word => string.Concat(word.Order()))
            .Select(static words => new LetterBag(words.Key))
            .AsParallel().AsOrdered()
            .Where(letters => IsFit(letters, lexicon))
            .Select(letters =>
            {
                List<string> words = [.. everydayWords.Where((_, i) => letters.Holds(everyday[i]))];
                string key = words.Where(word => word.Length == letters.Key.Length).MaxBy(word => lexicon.Familiarity[word])!;
                return new Wheel(letters, key, words, known.Count(letters.Holds), all.Count(letters.Holds));
            })
            .Where(wheel => lexicon.Familiarity[wheel.Key] > 0.5)];
    }

    /// <summary>Nobody should see a rude word at once when looking at the letters.</summary>
    private static bool IsFit(LetterBag letters, Lexicon lexicon) =>
        !lexicon.Offensive.Any(word => word.Key.Length >= Math.Max(4, letters.Key.Length - 1) && letters.Holds(word));
}
