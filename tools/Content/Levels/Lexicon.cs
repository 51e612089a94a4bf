namespace Norvale.Content.Levels;

/// <summary>The words of a language: those that count when traced, and among them those for the crosswords.</summary>
public abstract class Lexicon
{
    public const int ShortestWord = 3, LongestWord = 7;

    /// <summary>In alphabetical order.</summary>
    public required IReadOnlyList<string> All { get; init; }

    /// <summary>Those that an adult has met.</summary>
    public required IReadOnlyCollection<string> Known { get; init; }

    /// <summary>The words for the crosswords. 1 stands for those that everybody uses every day.</summary>
    public Dictionary<string, double> Familiarity { get; } = [];

    /// <summary>Letters that no wheel should show on their own.</summary>
    public required IReadOnlyList<LetterBag> Offensive { get; init; }

    /// <summary>Forms of one word have the same entry. A crossword asks for one of them only.</summary>
    public virtual string EntryOf(string word) => word;

    protected static HashSet<string> ReadList(string folder, string name) =>
        [.. File.ReadAllText(Path.Combine(folder, name + ".txt")).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    protected static IReadOnlyList<LetterBag> Letters(IEnumerable<string> offensive) =>
        [.. offensive.Where(static word => word.Length > ShortestWord).Select(static word => new LetterBag(word))];
}
