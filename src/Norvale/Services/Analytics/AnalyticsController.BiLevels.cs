/*
 * Sends the word_selected, level_started and level_completed events to BiProvider, or nothing when
 * there is no provider. TrackLevelOpen calls the start report and TrackCompleteLevel the
 * completion report, while word reports come straight from outside callers. The three share
 * counters in AnalyticsDataProvider: the start report sets the open number, the word report raises
 * the wrong-word count, and the completion report reads both. The counters move on even without a
 * provider, so they do not depend on whether an event is sent.
 */
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>Levels as they are reported to the maker's own collector.</summary>
public sealed partial class AnalyticsController
{
    private const string StartNumber = "1";

    /// <summary>The weekly event that is running now, if there is one.</summary>
    public Func<ISimpleEventBiInfo?> ActiveEvent { get; set; } = static () => null;

    /// <summary>The player has traced a word. Wrong ones are counted here alone.</summary>
    public void TrackBiEventWordSelected(IPlayedCrossword crossword, string word, SelectWordResult type)
    {
        // An empty or one-letter trace ends here, before the wrong-word count, so a mere tap
        // neither raises the count nor sends an event.
        if (word.Length < 2)
        {
            return;
        }
        if (type == SelectWordResult.Wrong)
        {
            // Raised before the event is built, whether or not BiProvider is set.
            // ResetLevelParameters puts it back to zero when a new level starts, so a reopened
            // level keeps adding to the same count.
            AnalyticsDataProvider.BiWrongWordsCount++;
        }
        LevelInfo levelInfo = crossword.LevelInfo;
        // PatternOf sorts the letters of the wheel and then upper-cases them: t, a, c gives "ACT",
        // as does any other order of the three. The hinted letters are looked at for correct words
        // alone, so other results report "false". A result outside the four named ones goes out
        // with an empty status.
        Dictionary<string, object?> parameters = new()
        {
            ["chain"] = ChainOf(levelInfo),
            ["chain_level_number"] = ChainLevelNumber(levelInfo),
            ["found_after_any_hint"] = ToText(type == SelectWordResult.Correct && crossword.HasHintedLetters(word)),
            ["level_id"] = levelInfo.CorrectId,
            ["open_number"] = AnalyticsDataProvider.BiLevelReopenNumber.ToString(),
            ["pattern"] = PatternOf(levelInfo),
            ["selected_word"] = word.ToLowerInvariant(),
            ["start_number"] = StartNumber,
            ["status"] = type switch
            {
                SelectWordResult.Correct => "main",
                SelectWordResult.Wrong => "wrong",
                SelectWordResult.AlreadyFound => "duplicate",
                SelectWordResult.BonusWord => "bonus",
                _ => "",
            },
            ["total_words"] = levelInfo.Words.Count.ToString(),
            ["word_number"] = crossword.GetGuessedWordsCount().ToString(),
        };
        AddMechanicsNames(crossword.Mechanics, parameters);
        BiProvider?.SendCustomEvent("word_selected", parameters);
    }

    private static string ChainOf(LevelInfo levelInfo) => levelInfo.IsRepeatLevel ? "repeated" : "common";

    /// <summary>
    /// A repeated level takes its number from the replay progress, not from the level itself: with
    /// CurrentRepeatedLevel 3 and LevelId 120, a repeated level reports "3" and a common one "120".
    /// </summary>
    private static string ChainLevelNumber(LevelInfo levelInfo) =>
        (levelInfo.IsRepeatLevel ? AnalyticsDataProvider.CurrentRepeatedLevel : levelInfo.LevelId).ToString();

    /// <summary>The letters of the wheel in their alphabetical order, so that it tells equal wheels.</summary>
    private static string PatternOf(LevelInfo levelInfo) => string.Concat(levelInfo.Characters.Order().Select(char.ToUpperInvariant));

    private static void AddMechanicsNames(IReadOnlyList<BaseCrosswordMechanics> mechanics, Dictionary<string, object?> parameters)
    {
        // The key is left out when there are no mechanics, so its absence means none. Several
        // names are joined with Separator into one text, such as "a,b".
        if (mechanics.Count > 0)
        {
            parameters["mechanics"] = string.Join(Separator, mechanics.Select(static one => one.CrosswordMechanics.ToSnakeName()));
        }
    }

    /// <summary>
    /// Looks after the two values that ResetLevelParameters leaves alone: the open number and the
    /// progress steps of the event.
    /// </summary>
    private void TrackBiEventLevelStarted(IPlayedCrossword crossword, LevelInfoState state)
    {
        LevelInfo levelInfo = crossword.LevelInfo;
        if (state == LevelInfoState.Start)
        {
            AnalyticsDataProvider.BiLevelReopenNumber = 0;
            SetSimpleEventsCompletedProgressStepsOnLevel(levelInfo.Type, 0);
        }
        // Stands after the reset, so a new level reports 1 and the first return to it 2. The word
        // and completion reports read this number without changing it.
        AnalyticsDataProvider.BiLevelReopenNumber++;
        Dictionary<string, object?> parameters = new()
        {
            ["chain"] = ChainOf(levelInfo),
            ["chain_level_number"] = ChainLevelNumber(levelInfo),
            ["level_id"] = levelInfo.CorrectId,
            ["open_number"] = AnalyticsDataProvider.BiLevelReopenNumber.ToString(),
            ["pattern"] = PatternOf(levelInfo),
            ["start_number"] = StartNumber,
            ["total_words"] = levelInfo.Words.Count.ToString(),
        };
        AddMechanicsNames(crossword.Mechanics, parameters);
        // Here the event itself gives the count for this crossword. The completion report sends
        // the steps stored for the level type instead, which began at zero when the level started.
        AddActiveEvent(parameters, active => active.GetEventObjectsCount(crossword));
        BiProvider?.SendCustomEvent("level_started", parameters);
    }

    private void TrackBiEventLevelCompleted(IPlayedCrossword crossword)
    {
        LevelInfo levelInfo = crossword.LevelInfo;
        // Read once, as the getter goes to local storage each time. An item with no entry is
        // reported as 0.
        Dictionary<PlayerItem, int> hints = HintsUsedCountAtLevel;
        Dictionary<string, object?> parameters = new()
        {
            ["bonus_words_found"] = crossword.GetGuessedBonusWordsCount().ToString(),
            ["chain"] = ChainOf(levelInfo),
            ["chain_level_number"] = ChainLevelNumber(levelInfo),
            ["complete_time"] = GetPlayTime(levelInfo.Type).ToString(),
            ["hint_open_first_letter_used"] = hints.GetValueOrDefault(PlayerItem.Lamp).ToString(),
            ["hint_open_any_letter_used"] = hints.GetValueOrDefault(PlayerItem.Finger).ToString(),
            ["auto_openers_used"] = hints.GetValueOrDefault(PlayerItem.Parachute).ToString(),
            ["hint_open_several_letters_used"] = hints.GetValueOrDefault(PlayerItem.Plane).ToString(),
            ["hints_for_ad_used"] = RewardCellsCrosswordsMechanics.RewardCellUsedCountOnCurrentLevel.ToString(),
            ["level_id"] = levelInfo.CorrectId,
            ["open_number"] = AnalyticsDataProvider.BiLevelReopenNumber.ToString(),
            ["pattern"] = PatternOf(levelInfo),
            ["start_number"] = StartNumber,
            ["total_words"] = levelInfo.Words.Count.ToString(),
            ["wrong_words_found"] = AnalyticsDataProvider.BiWrongWordsCount.ToString(),
        };
        AddMechanicsNames(crossword.Mechanics, parameters);
        AddActiveEvent(parameters, _ => GetSimpleEventsCompletedProgressStepsOnLevel(levelInfo.Type));
        BiProvider?.SendCustomEvent("level_completed", parameters);
    }

    private void AddActiveEvent(Dictionary<string, object?> parameters, Func<ISimpleEventBiInfo, int> countObjects)
    {
        // ActiveEvent starts as a function that returns null, so it is called without a check and
        // must not itself be set to null. It is asked anew for each report, so an event may begin
        // or end between start and completion. With none running, both keys stay out.
        if (ActiveEvent() is { } active)
        {
            parameters["active_event"] = active.GetEventTaskName();
            parameters["event_objects"] = countObjects(active);
        }
    }
}
