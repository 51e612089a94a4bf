using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Norvale.Content.Levels;

/// <summary>Reads lists in which somebody has chosen already. To correct them, edit them: a line is a word.</summary>
public sealed class ListedLexicon : Lexicon
{
    private readonly Dictionary<string, string> _entries = [];
    private readonly string[][] _endings;

    /// <param name="folder">
    /// Everyday: the words for the crosswords, each with how often it comes in a million words and, if it is a form of another one,
    /// with that. Known: what most adults have met besides. Offensive: what no wheel should show.
    /// </param>
    /// <param name="dictionary">The file of all words that count, which ships as it is.</param>
    /// <param name="endings">As in <see cref="Language.Endings"/>.</param>
    [SetsRequiredMembers]
    public ListedLexicon(string folder, string dictionary, IEnumerable<string> endings) : base(folder)
    {
        _endings = [.. endings.Select(static group => group.Replace("-", "").Split(' '))];
        HashSet<string> offensive = ReadList(folder, "offensive");
        Offensive = Letters(offensive);
        All = [.. File.ReadLines(dictionary).Where(word => !offensive.Contains(word))];
        HashSet<string> all = [.. All], known = ReadList(folder, "known");
        foreach (string[] line in File.ReadLines(Path.Combine(folder, "everyday.txt")).Select(static line => line.Split(' ')))
        {
            if (all.Contains(line[0]))
            {
                bool isForm = line.Length > 2;
                _entries[line[0]] = line[isForm ? 2 : 0];
                // What comes nine times in a million words, everybody uses every day.
                double familiarity = 0.6 + 0.4 * Math.Min(1, Math.Log10(1 + int.Parse(line[1], CultureInfo.InvariantCulture)));
                Familiarity[line[0]] = isForm ? familiarity / 2 : familiarity;
            }
        }
        known.IntersectWith(all);
        known.UnionWith(Familiarity.Keys);
        Known = known;
    }

    protected override IEnumerable<string> StemsOf(string word) =>
        _endings
            .SelectMany((group, number) => group
                .Where(ending => word.Length >= ending.Length + 2 && word.EndsWith(ending, StringComparison.Ordinal))
                .Select(ending => $"{word[..^ending.Length]}-{number}"))
            .Concat(RelativesOf(_entries[word]))
            .Prepend(_entries[word]);
}
