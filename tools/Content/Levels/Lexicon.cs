namespace Norvale.Content.Levels;

/// <summary>A word for crosswords.</summary>
/// <param name="Id">Counts from 0.</param>
/// <param name="Familiarity">1 for what everybody uses every day.</param>
/// <param name="Stems">What it has in common with words that never meet it in a crossword: its other forms, and all that look like one.</param>
public sealed record Word(int Id, string Text, double Familiarity, int[] Stems);

/// <summary>The words of a language: those that count when traced, and among them those for the crosswords.</summary>
public abstract class Lexicon
{
    public const int ShortestWord = 3, LongestWord = 7;

    private readonly Lazy<Dictionary<string, Word>> _words;
    private readonly ILookup<string, string> _relatives;

    /// <param name="folder">Relatives: words of one line never meet in a crossword. A language whose endings tell them all has no such list.</param>
    protected Lexicon(string folder)
    {
        string relatives = Path.Combine(folder, "relatives.txt");
        _relatives = (File.Exists(relatives) ? File.ReadLines(relatives) : [])
            .SelectMany(static line => line.Split(' '), static (line, word) => (Line: line, Word: word))
            .ToLookup(static relative => relative.Word, static relative => relative.Line);
        _words = new(() =>
        {
            Dictionary<string, int> stems = [];
            return Familiarity.Select((word, id) => new Word(id, word.Key, word.Value, [.. StemsOf(word.Key).Distinct().Select(Number)]))
                .ToDictionary(static word => word.Text);

            int Number(string stem) => stems.TryAdd(stem, stems.Count) ? stems.Count - 1 : stems[stem];
        });
    }

    /// <summary>In alphabetical order.</summary>
    public required IReadOnlyList<string> All { get; init; }

    /// <summary>Those that an adult has met.</summary>
    public required IReadOnlyCollection<string> Known { get; init; }

    /// <summary>The words for the crosswords.</summary>
    public IReadOnlyDictionary<string, Word> Words => _words.Value;

    /// <summary>Letters that no wheel should show on their own.</summary>
    public required IReadOnlyList<LetterBag> Offensive { get; init; }

    /// <summary>The words for the crosswords. 1 stands for those that everybody uses every day.</summary>
    protected Dictionary<string, double> Familiarity { get; } = [];

    protected abstract IEnumerable<string> StemsOf(string word);

    /// <summary>What a word shares with those that the list of relatives puts beside it.</summary>
    protected IEnumerable<string> RelativesOf(string word) => _relatives[word];

    protected static HashSet<string> ReadList(string folder, string name) =>
        [.. File.ReadAllText(Path.Combine(folder, name + ".txt")).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    protected static IReadOnlyList<LetterBag> Letters(IEnumerable<string> offensive) =>
        [.. offensive.Where(static word => word.Length > ShortestWord).Select(static word => new LetterBag(word))];
}
