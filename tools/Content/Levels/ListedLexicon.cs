using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Norvale.Content.Levels;

/// <summary>Reads lists in which somebody has chosen already. To correct them, edit them: a line is a word.</summary>
public sealed class ListedLexicon : Lexicon
{
    /// <summary>So often in a million words comes what everybody uses every day.</summary>
    private const int Common = 10;

    private readonly Dictionary<string, string> _entries = [];

    /// <param name="folder">
    /// Everyday: the words for the crosswords, each with how often it comes in a million words and, if it is a form of another one,
    /// with that. Known: what most adults have met besides. Offensive: what no wheel should show.
    /// </param>
    /// <param name="dictionary">The file of all words that count, which ships as it is.</param>
    [SetsRequiredMembers]
    public ListedLexicon(string folder, string dictionary)
    {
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
                Familiarity[line[0]] = (int.Parse(line[1], CultureInfo.InvariantCulture) >= Common ? 1 : 0.75) / (isForm ? 2 : 1);
            }
        }
        known.IntersectWith(all);
        known.UnionWith(Familiarity.Keys);
        Known = known;
    }

    public override string EntryOf(string word) => _entries.GetValueOrDefault(word, word);
}
