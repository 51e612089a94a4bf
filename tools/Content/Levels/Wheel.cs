namespace Norvale.Content.Levels;

/// <summary>The letters of a level and what can be spelled with them.</summary>
public sealed class Wheel
{
    private readonly int _shortWords, _longWords;

    private Wheel(LetterBag letters, Word key, List<Word> words, int known, int all)
    {
        (Letters, Key, Words, KnownWords, AllWords) = (letters, key, [key, .. words.Where(word => word != key)], known, all);
        HashSet<int> stems = [];
        foreach (Word word in Words.Where(word => !word.Stems.Any(stems.Contains)))
        {
            stems.UnionWith(word.Stems);
            (_shortWords, _longWords) = word.Text.Length == Lexicon.ShortestWord ? (_shortWords + 1, _longWords) : (_shortWords, _longWords + 1);
        }
    }

    public LetterBag Letters { get; }

    /// <summary>The most familiar word of all the letters. It always stands in the crossword.</summary>
    public Word Key { get; }

    /// <summary>The words that may stand in the crossword, the key first.</summary>
    public IReadOnlyList<Word> Words { get; }

    /// <summary>How many words a player can be expected to find.</summary>
    public int KnownWords { get; }

    /// <summary>How many words count when traced.</summary>
    public int AllWords { get; }

    public int Size => Letters.Key.Length;

    /// <summary>Whether it has enough words that may stand together.</summary>
    public bool CanFill(LevelPlan plan) => _longWords + Math.Min(_shortWords, plan.ShortWords) >= plan.Words;

    /// <summary>Every wheel whose letters make a familiar word, and that is fit to be looked at.</summary>
    public static List<Wheel> FindAll(Lexicon lexicon)
    {
        (Word Word, LetterBag Letters)[] everyday = [.. lexicon.Words.Values.Select(static word => (word, new LetterBag(word.Text)))];
        LetterBag[] all = [.. lexicon.All.Select(static word => new LetterBag(word))];
        LetterBag[] known = [.. lexicon.Known.Select(static word => new LetterBag(word))];
        return [.. everyday
            .GroupBy(static word => word.Letters.Key)
            .Where(static words => words.Any(static word => word.Word.Familiarity > 0.5))
            .Select(static words => new LetterBag(words.Key))
            .AsParallel().AsOrdered()
            .Where(letters => IsFit(letters, lexicon))
            .Select(letters =>
            {
                List<Word> words = [.. everyday.Where(word => letters.Holds(word.Letters)).Select(static word => word.Word)];
                Word key = words.Where(word => word.Text.Length == letters.Key.Length).MaxBy(static word => word.Familiarity)!;
                return new Wheel(letters, key, words, known.Count(letters.Holds), all.Count(letters.Holds));
            })];
    }

    /// <summary>Nobody should see a rude word at once when looking at the letters.</summary>
    private static bool IsFit(LetterBag letters, Lexicon lexicon) =>
        !lexicon.Offensive.Any(word => word.Key.Length >= Math.Max(4, letters.Key.Length - 1) && letters.Holds(word));
}
