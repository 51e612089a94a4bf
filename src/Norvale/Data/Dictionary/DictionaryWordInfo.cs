namespace Norvale.Data;

/// <summary>A word that the player has found.</summary>
/// <param name="Word">In lower case.</param>
/// <param name="ItIsBonusWord">It was in no crossword.</param>
public sealed record DictionaryWordInfo(string Word, bool ItIsBonusWord);
