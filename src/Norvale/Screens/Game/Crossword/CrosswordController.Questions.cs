using Norvale.Data;

namespace Norvale.Screens;

public sealed partial class CrosswordController
{
    public bool IsWordAlreadyFound(string word) => _alreadyFoundWords.Contains(word);

    /// <summary>The level is won. A level without words never is.</summary>
    public bool IsAllWordsGuessed() => LevelInfo.Words.Count > 0 && LevelInfo.Words.TrueForAll(static word => word.IsGuessed);

    public int GetGuessedWordsCount() => LevelInfo.Words.Count(static word => word.IsGuessed);

    public int GetUnguessedWordsCount() => LevelInfo.Words.Count(static word => !word.IsGuessed);

    public int GetGuessedBonusWordsCount() => _alreadyFoundWords.Count - GetGuessedWordsCount();

    public bool HasAvailableHint() => LevelInfo.Words.Exists(static word => word.IsHintAvailable);

    public string? GetFirstUnguessedWord() => LevelInfo.Words.Find(static word => !word.IsGuessed)?.Word;

    public WordInfo? GetWordInfoBySelectedWord(string word) =>
        LevelInfo.Words.Find(info => string.Equals(info.Word, word, StringComparison.OrdinalIgnoreCase));

    /// <summary>In the order of the letters.</summary>
    public List<CrosswordCharacterController> GetWordCharacterControllers(WordInfo word)
    {
        List<CrosswordCharacterController> cells = new(word.Word.Length);
        for (int i = 0; i < word.Word.Length; i++)
        {
            cells.Add(CellOf(word, i));
        }
        return cells;
    }

    public List<WordInfo> GetWordsInfoByCharacterController(CrosswordCharacterController cell, bool onlyUnguessed) =>
        [.. _cellsWordInfoMap[cell].Select(static position => position.WordInfo).Where(word => !onlyUnguessed || !word.IsGuessed)];

    /// <summary>A word through the cell was found. Its letter may still be on its way.</summary>
    public bool IsFound(CrosswordCharacterController cell) => _cellsWordInfoMap[cell].Exists(static position => position.WordInfo.IsGuessed);

    /// <summary>Words that cannot get a letter from another word that is still to be found.</summary>
    public IEnumerable<WordInfo> GetAllSeparateWords() =>
        LevelInfo.Words.Where(word => GetWordCharacterControllers(word).TrueForAll(cell => _cellsWordInfoMap[cell].Count(static position => !position.WordInfo.IsGuessed) == 1));

    public bool HasHintedLetters(string word) =>
        GetWordInfoBySelectedWord(word) is { } info
        && GetWordCharacterControllers(info).Exists(static cell => cell.State == CrosswordCharacterController.CharacterState.Hinted);
}
