using Norvale.Data;

namespace Norvale.Screens;

/// <summary>What analytics may ask about the crossword that is being played.</summary>
public interface IPlayedCrossword
{
    LevelInfo LevelInfo { get; }

    /// <summary>What makes it special.</summary>
    IReadOnlyList<BaseCrosswordMechanics> Mechanics { get; }

    /// <summary>Some word cannot get a letter from another one.</summary>
    bool LevelHasSeparatedWord { get; }

    int GetGuessedWordsCount();

    int GetUnguessedWordsCount();

    int GetGuessedBonusWordsCount();

    /// <summary>On how many cells such a thing lies.</summary>
    int GetMechanicsCellsCount(CrosswordMechanics mechanics);

    /// <summary>A hint has opened a letter of the word.</summary>
    bool HasHintedLetters(string word);
}
