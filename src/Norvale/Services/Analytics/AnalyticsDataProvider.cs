using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;

namespace Norvale.Services.Analytics;

/// <summary>What many events say about the player. The names are those of the parameters.</summary>
public static class AnalyticsDataProvider
{
    private static readonly HostLocal<bool> LevelIdIsUpdated = new();

    /// <summary>A level was completed, and the next one is not open yet.</summary>
    public static bool TotalUnlockedLevelIdIsUpdated
    {
        get => LevelIdIsUpdated.Value;
        set => LevelIdIsUpdated.Value = value;
    }

    public static int user_level => GetCorrectAnalyticPassedLevelId(GameLevelData.Current.TotalUnlockedLevelId, false);

    public static int user_chapter_level => GetCorrectAnalyticPassedLevelId(
        GameLevelData.Current.ChaptersUnlockedLevelId, GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0));

    public static string unique_level_id => new LevelInfo(GetCurrentCorrectAnalyticGameLevelId(), LevelInfo.LevelType.None).CorrectId;

    public static string language => Settings.OriginalLocaleName;

    public static int session_number => Settings.SessionNumber;

    public static int time_in_seconds_from_session_begin => (int)Host.Current.Clock.RealTime;

    /// <summary>Which of the levels that come again the player is at, counted from 1.</summary>
    public static int CurrentRepeatedLevel
    {
        get => GetCorrectAnalyticPassedLevelId(DataServices.Local.GetInt(LocalPrefsKeys.AnalyticsCurrentRepeatedLevel, 1), false);
        set => DataServices.Local.SetInt(LocalPrefsKeys.AnalyticsCurrentRepeatedLevel, value);
    }

    /// <summary>How often the level was opened.</summary>
    public static int BiLevelReopenNumber
    {
        get => DataServices.Local.GetInt(LocalPrefsKeys.AnalyticsLevelReopenNumber);
        set => DataServices.Local.SetInt(LocalPrefsKeys.AnalyticsLevelReopenNumber, value);
    }

    public static int BiWrongWordsCount
    {
        get => DataServices.Local.GetInt(LocalPrefsKeys.AnalyticsWrongWordsCount);
        set => DataServices.Local.SetInt(LocalPrefsKeys.AnalyticsWrongWordsCount, value);
    }

    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    /// <summary>
    /// The level that reports speak of. Until the next one opens, that is the level just completed, though the player's progress
    /// has already gone on.
    /// </summary>
    /// <param name="additionalReasonToCorrectPassedLevelId">It counts as completed in any case.</param>
    public static int GetCorrectAnalyticPassedLevelId(int levelId, bool additionalReasonToCorrectPassedLevelId)
    {
        // Most events come while a level is played: then nobody needs to read its state.
        bool mayBeCompleted = additionalReasonToCorrectPassedLevelId || TotalUnlockedLevelIdIsUpdated;
        return mayBeCompleted && CrosswordStateData.Parse(GameLevelData.Current.CrosswordState) is { } state
            && (additionalReasonToCorrectPassedLevelId || state.Words.TrueForAll(word => state.AlreadyFoundWords.Contains(word.Word)))
            ? levelId - 1
            : levelId;
    }

    public static int GetCurrentCorrectAnalyticGameLevelId() => GameLevelData.Current.GetCurrentGameLevelId(user_level, user_chapter_level);
}
