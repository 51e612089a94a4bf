/*
 * Reports a level from its opening to its completion, and sets the properties that tell where the
 * player is in the game. TrackLevelState sends the short level_info entry and the progression
 * calls; TrackLevelOpen and TrackCompleteLevel send the detailed events and the matching reports
 * to BiProvider. Opening a new level resets the stored counts and starts the time, and completing
 * it reads them, so the completion must be reported before the next new level opens.
 * AddAdditionalLevelInfo and AddChapter fill in the data that both detailed events share.
 */
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Analytics;

/// <summary>The life of a level.</summary>
public sealed partial class AnalyticsController
{
    private static readonly HostLocal<string?> OpenSource = new();

    /// <summary>
    /// Sent by name, through ToLowerName, as the state in level_info. TrackLevelOpen acts on Start
    /// and Reopen alone, while TrackLevelState takes any of them.
    /// </summary>
    public enum LevelInfoState
    {
        None = 0,
        Start = 1,

        /// <summary>The player has come back to a level begun before.</summary>
        Reopen = 2,
        Complete = 3,
    }

    /// <summary>How the player came to the level that opens next. Whoever opens the game screen sets it just before.</summary>
    public static string? LevelOpenSource
    {
        // TrackLevelOpen reads this for a new level and does not clear it, so the value stays
        // until it is set again.
        get => OpenSource.Value;
        set => OpenSource.Value = value;
    }

    /// <summary>
    /// The level_info entry goes out for any state; a start or a completion also reaches the
    /// progression calls, a return to a level does not.
    /// </summary>
    public void TrackLevelState(LevelInfo levelInfo, LevelInfoState state)
    {
        Dictionary<string, object?> info = new() { ["state"] = state.ToLowerName(), ["lvlid"] = levelInfo.CorrectId };
        if (state == LevelInfoState.Start)
        {
            // Added for a start only, so the key is missing in the other states.
            info["level_source"] = levelInfo.LevelSource;
        }
        TrackLevelInfo(levelInfo, info);
        if (state == LevelInfoState.Start)
        {
            Aggregator.TrackProgressionStart(AnalyticsDataProvider.language, levelInfo.LevelId);
        }
        else if (state == LevelInfoState.Complete)
        {
            Aggregator.TrackProgressionComplete(AnalyticsDataProvider.language, levelInfo.LevelId);
            // Applies 1 at each call with Complete, so reporting the same completion twice would
            // apply it twice.
            Segment.Instance.Get<IntegerDateAttributeArray>(AttributeNames.LevelsCount).Apply(1);
        }
    }

    /// <summary>The level is on the screen. A new one starts its counts from zero, one begun before keeps them.</summary>
    public void TrackLevelOpen(IPlayedCrossword crossword, LevelInfoState state)
    {
        // Other states send nothing, and leave the counts and the time as they are.
        if (state is not (LevelInfoState.Start or LevelInfoState.Reopen))
        {
            return;
        }
        // Called for both states, because the open number rises on a return as well.
        TrackBiEventLevelStarted(crossword, state);
        if (state == LevelInfoState.Start)
        {
            ResetLevelParameters(crossword.LevelInfo.Type);
        }
        // A reopened level resumes its paused counter or, after a restart of the game, gets a new
        // one that adds to the stored time.
        TryTrackLevelTime(crossword.LevelInfo.Type, track: true);
        Dictionary<string, object?> parameters = new()
        {
            ["user_level"] = UserLevel,
            ["language"] = AnalyticsDataProvider.language,
            ["coins_balance"] = CoinsBalance.ToString(),
            ["local_time"] = Clock.LocalNow.Hour.ToString(),
        };
        // The level is only being opened, so the player's progress still stands at its stage and
        // no step back is asked for.
        AddAdditionalLevelInfo(crossword, parameters, forPreviousCompletedLevel: 0);
        if (state == LevelInfoState.Start)
        {
            parameters["launch_source"] = LevelOpenSource;
        }
        Aggregator.TrackEvent(state == LevelInfoState.Start ? "level_start" : "level_reopen", parameters);
    }

    public void TrackCompleteLevel(IPlayedCrossword crossword)
    {
        LevelInfo.LevelType levelType = crossword.LevelInfo.Type;
        // Kept as a number because TryAddComboParameter compares it with the level of the combo;
        // the report gets it as text.
        int level = AnalyticsDataProvider.user_level;
        TrackBiEventLevelCompleted(crossword);
        Dictionary<string, object?> parameters = new()
        {
            ["language"] = AnalyticsDataProvider.language,
            ["user_level"] = level.ToString(),
            ["coins_balance"] = CoinsBalance,
            ["local_time"] = Clock.LocalNow.Hour,
            ["complete_time"] = GetPlayTime(levelType),
            ["coins_spent"] = DataServices.Local.GetInt(LocalPrefsKeys.LevelInfoAnalyticSpendCoins(levelType)),
        };
        TryAddComboParameter(parameters, level);
        // The progress may have gone on by now, into the next stage if this level was the last of
        // its own. 1 asks for the stage of the level just completed; it is passed only while
        // chapter progress is active.
        AddAdditionalLevelInfo(crossword, parameters, GameLevelData.ChapterProgressIsActive ? 1 : 0);
        parameters["shuffles_used"] = ShuffleUsedCountAtLevel.ToString();
        foreach ((PlayerItem hint, int count) in HintsUsedCountAtLevel)
        {
            parameters[$"hint_use_{hint.ToLowerName()}"] = count.ToString();
        }
        // Left out at 0, unlike the hints above, whose zeros are sent.
        if (RewardCellsCrosswordsMechanics.RewardCellUsedCountOnCurrentLevel is not 0 and int rewardCells)
        {
            parameters["hint_use_rv_cell"] = rewardCells.ToString();
        }
        // An empty text is left out, as splitting it would give an array with one empty word. A
        // stored "cat,dog" goes out as two entries.
        if (DataServices.Local.GetString(LocalPrefsKeys.LevelInfoAnalyticOpenDescriptionWords(levelType)) is { Length: > 0 } words)
        {
            parameters["open_description_words"] = words.Split(Separator);
        }
        Aggregator.TrackEvent("level_complete", parameters);
    }

    /// <summary>The configuration asks for an event of its own for this level.</summary>
    public void TrackLevelComplete(int levelId) => Aggregator.TrackEvent($"level_complete_{levelId}");

    public void TrackOpenDictionary(LevelInfo levelInfo) => TrackLevelInfo(levelInfo, "open_dictionary");

    public void TrackGameScreenOnBack() => Aggregator.TrackEvent("game_screen_on_back", "user_level", AnalyticsDataProvider.user_level);

    public void SetCurrentLevelId(int levelId) => Aggregator.TrackProperty("nv_user_level", levelId);

    public void SetCurrentUniqueLevelId(string levelId) => Aggregator.TrackProperty("nv_unique_level_id", levelId);

    public void SetIsUserInRepeatPlayMode(bool value) => Aggregator.TrackProperty("nv_is_repeating_levels", value);

    public void SetLanguage(string language) => Aggregator.TrackProperty("nv_language", language);

    /// <summary>The next chapter has no picture of its own.</summary>
    public void TrackBackgroundMissingEvent()
    {
        Dictionary<string, object?> parameters = new() { ["user_level"] = UserLevel };
        // Takes the stage where the player stands now, with no step back.
        AddChapter(parameters, forPreviousCompletedLevel: 0);
        Aggregator.TrackEvent("background_missing", parameters);
    }

    /// <param name="forPreviousCompletedLevel">1 once the player's progress has gone on: the next stage may have begun.</param>
    private static void AddAdditionalLevelInfo(
        IPlayedCrossword crossword, Dictionary<string, object?> parameters, int forPreviousCompletedLevel)
    {
        // Fills the caller's dictionary in place, so a key that is already there would be
        // replaced.
        parameters["unique_level_id"] = crossword.LevelInfo.CorrectId;
        AddChapter(parameters, forPreviousCompletedLevel);
        parameters["levels_archive"] = crossword.LevelInfo.LevelSource;
        parameters["has_separate_word"] = ToText(crossword.LevelHasSeparatedWord);
    }

    private static void AddChapter(Dictionary<string, object?> parameters, int forPreviousCompletedLevel)
    {
        // The stage and its chapter come from one call, so the numbers and ids below belong to the
        // same place in the game.
        ChapterStageInfo stage = GameLogic.Instance.Chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, forPreviousCompletedLevel);
        // IndexOf counts from 0 and the report from 1, so the first chapter is "1". A chapter that
        // is not in the list gives -1 + 1, which is "0". The stage number below works the same
        // way.
        parameters["chapter_id"] = (GameSettings.Instance.ChaptersSettings.ChaptersList.IndexOf(chapter) + 1).ToString();
        parameters["chapter_stage_id"] = (chapter.Stages.IndexOf(stage) + 1).ToString();
        parameters["chapter_country_id"] = chapter.Id;
        parameters["background_id"] = stage.Back;
    }

    /// <summary>The player's best combo, when it was on this level.</summary>
    private static void TryAddComboParameter(Dictionary<string, object?> parameters, int completedLevel)
    {
        // All three must hold: combos are enabled, one is stored, and it was made on the completed
        // level. A best combo from level 11 is left out when level 12 is completed, and the key is
        // then absent.
        if (GameSettings.Instance.ComboSettings.Enabled
            && GameLevelData.Current.ComboInfo is { } combo
            && combo.LevelId == completedLevel)
        {
            parameters["сombo_сhain"] = combo.MaxComboCount; // both c are Cyrillic: the reports know it by that name
        }
    }

    /// <summary>
    /// Nests the entry by language and then by level: "en" and LevelId 7 put the info under
    /// "level_7" inside "en". The info may be a dictionary or a plain text such as
    /// "open_dictionary". The language serves as a dictionary key, so it must not be null.
    /// </summary>
    private void TrackLevelInfo(LevelInfo levelInfo, object info) => Aggregator.TrackEvent("level_info", new()
    {
        [AnalyticsDataProvider.language] = new Dictionary<string, object?> { [$"level_{levelInfo.LevelId}"] = info },
    });
}
