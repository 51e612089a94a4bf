using Norvale.Data;

namespace Norvale.Screens;

/// <summary>What can be told of the crossword that the player is at.</summary>
public interface IPlayedCrossword
{
    LevelInfo LevelInfo { get; }

    int GetGuessedWordsCount();

    int GetUnguessedWordsCount();

    int GetGuessedBonusWordsCount();

    /// <summary>A hint has opened a letter of the word.</summary>
    bool HasHintedLetters(string word);
}
