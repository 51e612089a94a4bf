/*
 * Reports each traced word and collects the words whose description was opened. Both keep their
 * state in DataServices.Local, under keys made from the level's type. TrackSelectWord sends its
 * event at once, while TrackLevelOpenDescriptionWords sends none and only extends a saved list.
 */
using Norvale.Data;
using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>What the player traces.</summary>
public sealed partial class AnalyticsController
{
    public void TrackSelectWord(IPlayedCrossword crossword, string word, SelectWordResult type)
    {
        string lastFindingKey = LocalPrefsKeys.SelectWordInfoAnalyticSecondsAfterLastFinding(crossword.LevelInfo.Type);
        int now = GetPlayTime(crossword.LevelInfo.Type);
        // Room for the six entries here, the mechanics and the two of a correct word.
        Dictionary<string, object?> parameters = new(9)
        {
            ["word"] = word,
            ["user_level"] = UserLevel,
            ["unique_level_id"] = crossword.LevelInfo.CorrectId,
            ["type"] = type.ToSnakeName(),
            ["language"] = AnalyticsDataProvider.language,
            ["seconds_after_last_finding"] = now - DataServices.Local.GetInt(lastFindingKey),
        };
        TryAddLevelMechanics(crossword.Mechanics, parameters);
        if (type == SelectWordResult.Correct)
        {
            parameters["found_order"] = crossword.GetGuessedWordsCount();
            parameters["open_letters"] = crossword.HasHintedLetters(word);
            // Moved only by a correct word, and after the difference was taken. With the last
            // finding at 80, a wrong word at 95 reports 15 and a correct one at 100 reports 20.
            DataServices.Local.SetInt(lastFindingKey, now);
        }
        Aggregator.TrackEvent("select_word", parameters);
    }

    /// <summary>The player wants to know what a word means.</summary>
    public void TrackLevelOpenDescriptionWords(string word)
    {
        // Nothing is noted while a screen other than the game is current.
        if (TryGetActiveGameScreen() is { } crossword)
        {
            string key = LocalPrefsKeys.LevelInfoAnalyticOpenDescriptionWords(crossword.LevelInfo.Type);
            string words = DataServices.Local.GetString(key);
            // Repeated words are added again, not merged.
            DataServices.Local.SetString(key, words.Length == 0 ? word.ToLowerInvariant() : words + Separator + word.ToLowerInvariant());
        }
    }
}
