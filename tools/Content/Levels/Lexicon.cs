using System.Text;

namespace Norvale.Content.Levels;

/// <summary>The words of the language: those that count when traced, and among them those for the crosswords.</summary>
public sealed class Lexicon
{
    public const int ShortestWord = 3, LongestWord = 7;

    private const string WordLists = "/usr/share/dict/scowl";

    /// <summary>The lists are graded: each holds what is rarer than the one before.</summary>
    private static readonly int[] CommonGrades = [10, 20], KnownGrades = [10, 20, 35], Grades = [10, 20, 35, 40, 50, 55, 60, 70];

    /// <summary>Whichever spelling a player has learnt is right.</summary>
    private static readonly string[] Spellings =
        ["english", "american", "british", "british_z", "canadian", "australian", "variant_1", "variant_2"];

    public Lexicon(string folder)
    {
        HashSet<string> offensive = ReadOwnList(folder, "offensive");
        Offensive = [.. offensive.Where(static word => word.Length > ShortestWord).Select(static word => new LetterBag(word))];

        HashSet<string> all = ReadGrades(Grades, Spellings);
        all.UnionWith(ReadOwnList(folder, "missing"));
        all.ExceptWith(offensive);
        All = [.. all.Order(StringComparer.Ordinal)];

        // Words that are spelled in two ways stand in no crossword: half of the players would not find them.
        HashSet<string> common = ReadGrades(CommonGrades, Spellings[..1]);
        HashSet<string> picked = ReadOwnList(folder, "everyday");
        common.ExceptWith(ReadOwnList(folder, "unsuited"));
        HashSet<string> everyday = [.. common, .. picked];
        everyday.IntersectWith(all);
        HashSet<string> known = ReadGrades(KnownGrades, Spellings);
        known.IntersectWith(all);
        Known = [.. known];
        foreach (string word in everyday.Order(StringComparer.Ordinal).Where(word => !Endings.IsPlural(word, all)))
        {
            double familiarity = common.Contains(word) ? 1 : 0.75;
            if (!Endings.IsInflected(word, known))
            {
                Familiarity[word] = familiarity;
            }
            else if (Endings.IsInflected(word, everyday))
            {
                Familiarity[word] = familiarity / 2;
            }
        }
    }

    /// <summary>In alphabetical order.</summary>
    public IReadOnlyList<string> All { get; }

    /// <summary>Those that an adult has met.</summary>
    public IReadOnlyList<string> Known { get; }

    /// <summary>The words for the crosswords. 1 stands for those that everybody uses every day.</summary>
    public Dictionary<string, double> Familiarity { get; } = [];

    /// <summary>Letters that no wheel should show on their own.</summary>
    public IReadOnlyList<LetterBag> Offensive { get; }

    /// <summary>
    /// Our own judgement, where grades mislead. Everyday: rarer words that a twelve-year-old knows. Unsuited: common ones that are
    /// dull, grim or hard. Missing: too new for the lists. Offensive: in no asset, so that no player ever sees them.
    /// </summary>
    private static HashSet<string> ReadOwnList(string folder, string name) =>
        [.. File.ReadAllText(Path.Combine(folder, name + ".txt")).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    private static HashSet<string> ReadGrades(int[] grades, string[] spellings)
    {
        HashSet<string> words = [];
        foreach (string path in from spelling in spellings from grade in grades select $"{WordLists}/{spelling}-words.{grade}")
        {
            if (File.Exists(path))
            {
                words.UnionWith(File.ReadLines(path, Encoding.Latin1).Where(IsPlain));
            }
        }
        return words.Count > 0 ? words : throw new FileNotFoundException("Install the word lists first: apt-get install scowl", WordLists);
    }

    /// <summary>No names, apostrophes or accents, and nothing that a wheel cannot hold.</summary>
    private static bool IsPlain(string word) =>
        word.Length is >= ShortestWord and <= LongestWord && word.All(char.IsAsciiLetterLower);
}
