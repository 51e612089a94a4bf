using Norvale.RemoteConfig;
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The words that the player has found, newest first, for each language.</summary>
public sealed class WordDictionaryData(IDataService dataService) : BaseDataStorage(dataService)
{
    public static string GameDictionaryPropertyName(string language) => "_GameDictionaryPropertyName_" + language;

    public List<DictionaryWordInfo> GameDictionary() => GameDictionaryWithLocale(LocalPrefsKeys.Locale);

    public List<DictionaryWordInfo> GameDictionaryWithLocale(string language) =>
        [.. (dataService.GetObject<List<DictionaryWordInfo?>>(GameDictionaryPropertyName(language)) ?? []).OfType<DictionaryWordInfo>()];

    /// <summary>A word found again comes to the front.</summary>
    public void AddWordToGameDictionary(string word, bool bonusWord)
    {
        string found = word.Trim().ToLowerInvariant();
        if (found.Length == 0)
        {
            return;
        }
        List<DictionaryWordInfo> words = GameDictionary();
        words.RemoveAll(known => known.Word == found);
        words.Insert(0, new DictionaryWordInfo(found, bonusWord));
        SetGameDictionary(LocalPrefsKeys.Locale, words);
    }

    /// <summary>The oldest words beyond the configured number are forgotten.</summary>
    public void SetGameDictionary(string language, List<DictionaryWordInfo> words) =>
        dataService.SetObject(
            GameDictionaryPropertyName(language), words.Take(GameSettings.Instance.DictionarySettings.GameDictionaryMaxWordsCount).ToList());
}
