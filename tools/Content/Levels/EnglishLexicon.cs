using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Norvale.Content.Levels;

/// <summary>
/// Chooses among graded word lists. Our own lists correct them where grades mislead. Everyday: rarer words that a twelve-year-old
/// knows. Unsuited: common ones that are dull, grim or hard. Missing: words that the lists lack. Refused: abbreviations, slips and
/// rare slurs, which never count. Offensive: never count either, and no wheel shows their letters.
/// </summary>
public sealed class EnglishLexicon : Lexicon
{
    private const string WordLists = "/usr/share/dict/scowl";

    /// <summary>The lists are graded: each holds what is rarer than the one before.</summary>
    private static readonly int[] CommonGrades = [10, 20], KnownGrades = [10, 20, 35], Grades = [10, 20, 35, 40, 50, 55, 60, 70];

    /// <summary>Whichever spelling a player has learnt is right.</summary>
    private static readonly string[] Spellings =
        ["english", "american", "british", "british_z", "canadian", "australian", "variant_1", "variant_2"];

    private readonly HashSet<string> _everyday;

    [SetsRequiredMembers]
    public EnglishLexicon(string folder) : base(folder)
    {
        HashSet<string> offensive = ReadList(folder, "offensive");
        Offensive = Letters(offensive);

        HashSet<string> all = ReadGrades(Grades, Spellings);
        all.UnionWith(ReadList(folder, "missing"));
        all.ExceptWith(ReadList(folder, "refused"));
        all.ExceptWith(offensive);
        All = [.. all.Order(StringComparer.Ordinal)];

        // Words that are spelled in two ways stand in no crossword: half of the players would not find them.
        HashSet<string> common = ReadGrades(CommonGrades, Spellings[..1]);
        HashSet<string> picked = ReadList(folder, "everyday");
        common.ExceptWith(ReadList(folder, "unsuited"));
        HashSet<string> everyday = [.. common, .. picked];
        everyday.IntersectWith(all);
        HashSet<string> known = ReadGrades(KnownGrades, Spellings);
        known.IntersectWith(all);
        Known = known;
        _everyday = everyday;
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

    protected override IEnumerable<string> StemsOf(string word) =>
        Endings.StemsOf(word, _everyday).Concat(RelativesOf(word));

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
