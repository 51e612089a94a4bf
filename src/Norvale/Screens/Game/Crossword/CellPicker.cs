using Kiln;
using Norvale.Data;

namespace Norvale.Screens;

/// <summary>
/// Where hints and surprises go. Words are picked with the game's dice; cells with those of the level, which fall the same
/// way each time it is played.
/// </summary>
public sealed class CellPicker(CrosswordController crossword)
{
    private readonly Random _random = new(crossword.LevelInfo.LevelId);

    public WordInfo? GetRandomHintableWord(bool check) => GetRandomHintableWord(crossword.LevelInfo.Words, check);

    /// <summary>From a random one on, the first word to which a hint can still be given.</summary>
    /// <param name="check">Prefers the word whose closed letter stands nearest to its beginning.</param>
    public WordInfo? GetRandomHintableWord(IReadOnlyList<WordInfo> words, bool check) => FindHintableWords(words, check).FirstOrDefault();

    /// <summary>All such words; each comes once for every letter that makes it one.</summary>
    public List<WordInfo> GetRandomHintableWords(bool check) => [.. FindHintableWords(crossword.LevelInfo.Words, check)];

    public CrosswordCharacterController? GetRandomAvailableCharacterFromList(
        List<CrosswordCharacterController> cells, ICollection<CrosswordCharacterController>? exclude) =>
        FindFromRandomPlace(cells, cell => cell.IsHintable && exclude?.Contains(cell) != true);

    /// <summary>One cell of each column first, a second one only when there are too few columns.</summary>
    public List<CrosswordCharacterController> GetRandomAvailableCharactersFromDifferentColumns(int count)
    {
        List<CrosswordCharacterController> picked = [];
        int columns = crossword.CharacterCellsColumnsList.Count;
        int first = _random.Next(columns);
        for (int i = 0; i < columns * columns && picked.Count < count; i++)
        {
            if (GetRandomAvailableCharacterFromList(crossword.CharacterCellsColumnsList[(first + i) % columns], picked) is { } cell)
            {
                picked.Add(cell);
            }
        }
        return picked;
    }

    public CrosswordCharacterController? GetRandomAvailableCharacterWithoutMechanics() =>
        FindFromRandomPlace(crossword.CharacterCellsList, static cell => cell is { IsHintable: true, HasRewardedButton: false, CrosswordMechanics: CrosswordMechanics.None });

    private CrosswordCharacterController? FindFromRandomPlace(
        List<CrosswordCharacterController> cells, Func<CrosswordCharacterController, bool> isRight)
    {
        int start = _random.Next(cells.Count);
        return cells.Skip(start).Concat(cells.Take(start)).FirstOrDefault(isRight);
    }

    private IEnumerable<WordInfo> FindHintableWords(IReadOnlyList<WordInfo> words, bool check)
    {
        int start = words.Count == 0 ? 0 : Host.Current.Random.Next(words.Count);
        int longest = words.Max(static word => (int?)word.Word.Length) ?? 0;
        for (int index = 0; index < longest; index++)
        {
            for (int i = 0; i < words.Count; i++)
            {
                WordInfo word = words[(start + i) % words.Count];
                if (word.IsHintAvailable && (!check || (index < word.Word.Length && crossword.CellOf(word, index).IsHintable)))
                {
                    yield return word;
                }
            }
        }
    }
}
