using Kiln;
using Norvale.GameLogicModules;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;
using Quenmark.DataServices;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Data;

/// <summary>
/// How far the player has come. Every language has its own progress.
/// A level's id counts from 0, its number from 1: while level 5 is the next one, <see cref="ChaptersUnlockedLevelId"/> is 4.
/// </summary>
public sealed class GameLevelData(IDataService dataService) : BaseDataStorage(dataService)
{
    public const string CompletedLevelsCountPropertyName = "CompletedLevelsCountPropertyName";

    private static readonly HostLocal<string?> LanguageWithChapterProgress = new();

    public event Action? UnlockedLevelIdChanged;

    public event Action? ChapterUnlockedLevelIdChanged;

    /// <summary>Comes just before <see cref="OnLevelCompleted"/>.</summary>
    public event Action<LevelInfo.LevelType>? OnLevelCompletedEarlyCall;

    public event Action<LevelInfo.LevelType>? OnLevelCompleted;

    /// <summary>That of the player of this game.</summary>
    public static GameLevelData Current => PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel;

    /// <summary>The level completed last was a new one of the chapters, in the language that is played now.</summary>
    public static bool ChapterProgressIsActive
    {
        get => LanguageWithChapterProgress.Value == LocalPrefsKeys.Locale;
        set => LanguageWithChapterProgress.Value = value ? LocalPrefsKeys.Locale : null;
    }

    /// <summary>How many levels were completed, repeated ones included. It never gets smaller.</summary>
    public int TotalUnlockedLevelId
    {
        get => UnlockedLevelIdWithLocale(LocalPrefsKeys.Locale);
        set
        {
            SetUnlockedLevelId(LocalPrefsKeys.Locale, value);
            if (!SaveManager.IsNull)
            {
                SaveManager.Instance.SaveProgress(force: false).Forget();
            }
            UnlockedLevelIdChanged?.Invoke();
        }
    }

    /// <summary>How many levels of the chapters were completed. It never gets smaller.</summary>
    public int ChaptersUnlockedLevelId
    {
        get => ChaptersUnlockedLevelIdWithLocale(LocalPrefsKeys.Locale);
        set
        {
            ChapterSetUnlockedLevelId(LocalPrefsKeys.Locale, value);
            ChapterUnlockedLevelIdChanged?.Invoke();
        }
    }

    /// <summary>In all languages together.</summary>
    public int CompletedLevelsCommonCount
    {
        get => dataService.GetInt(CompletedLevelsCountPropertyName);
        set => dataService.SetInt(CompletedLevelsCountPropertyName, value);
    }

    public bool? AreAllAvailableChaptersCompleted
    {
        get => GetAreAllAvailableChaptersCompleted(LocalPrefsKeys.Locale);
        set => SetAreAllAvailableChaptersCompleted(LocalPrefsKeys.Locale, value ?? false);
    }

    public ComboInfo? ComboInfo
    {
        get => GetComboInfo(LocalPrefsKeys.Locale);
        set => SetComboInfo(LocalPrefsKeys.Locale, value);
    }

    /// <summary>A <see cref="CrosswordStateData"/> as text, empty when no level was begun.</summary>
    public string CrosswordState
    {
        get => dataService.GetString(CrosswordStatePropertyName(LocalPrefsKeys.Locale));
        set => dataService.SetString(CrosswordStatePropertyName(LocalPrefsKeys.Locale), value);
    }

    public bool IsLevelCompletedPerfectly
    {
        get => dataService.GetBool(CurrentLevelIsLevelCompletedPerfectlyKey, true);
        set => dataService.SetBool(CurrentLevelIsLevelCompletedPerfectlyKey, value);
    }

    public string CurrentLevelIsLevelCompletedPerfectlyKey =>
        LocalPrefsKeys.IsLevelCompletedPerfectly(GameScreenHelper.SelectedLevelType, LocalPrefsKeys.Locale);

    public static string UnlockedLevelIdPropertyName(string language) => "_TotalUnlockedLevelIdPropertyName_" + language;

    public static string ChapterUnlockedLevelIdPropertyName(string language) => "_ChapterUnlockedLevelIdPropertyName_" + language;

    public static string AreAllAvailableChaptersCompletedPropertyName(string language) =>
        "_AreAllAvailableChaptersCompletedPropertyName_" + language;

    public static string MaxComboPropertyName(string language) => "_MaxComboPropertyName_" + language;

    public static string CrosswordStatePropertyName(string language) => "_CrosswordStatePropertyName_" + language;

    public int UnlockedLevelIdWithLocale(string language) => dataService.GetInt(UnlockedLevelIdPropertyName(language));

    public void SetUnlockedLevelId(string language, int levelId)
    {
        int highest = Math.Max(UnlockedLevelIdWithLocale(language), levelId);
        dataService.SetInt(UnlockedLevelIdPropertyName(language), highest);
        Segment.Instance.Get<IntegerAttribute>(AttributeNames.LevelId).SetValue(highest);
        AnalyticsController.Instance.TrackCrashlyticsCurrentLevelProperty(highest);
    }

    public int ChaptersUnlockedLevelIdWithLocale(string language) => dataService.GetInt(ChapterUnlockedLevelIdPropertyName(language));

    public void ChapterSetUnlockedLevelId(string language, int levelId) =>
        dataService.SetInt(ChapterUnlockedLevelIdPropertyName(language), Math.Max(ChaptersUnlockedLevelIdWithLocale(language), levelId));

    public bool? GetAreAllAvailableChaptersCompleted(string language)
    {
        string key = AreAllAvailableChaptersCompletedPropertyName(language);
        return dataService.Has(key) ? dataService.GetBool(key) : null;
    }

    public void SetAreAllAvailableChaptersCompleted(string language, bool value) =>
        dataService.SetBool(AreAllAvailableChaptersCompletedPropertyName(language), value);

    public ComboInfo? GetComboInfo(string language) => dataService.GetObject<ComboInfo>(MaxComboPropertyName(language));

    public void SetComboInfo(string language, ComboInfo? record) => dataService.SetObject(MaxComboPropertyName(language), record);

    public void ResetCrosswordState(string language) => dataService.SetString(CrosswordStatePropertyName(language), "");

    /// <summary>The level to play next: of the chapters as long as they last, then on and on through levels that come again.</summary>
    public int GetCurrentGameLevelId() => GetCurrentGameLevelId(TotalUnlockedLevelId, ChaptersUnlockedLevelId);

    public int GetCurrentGameLevelId(int totalUnlockedLevelId, int chaptersUnlockedLevelId)
    {
        int next = ChaptersLogicModule.CorrectedCurrentPlayerLevel - (ChapterProgressIsActive ? 1 : 0);
        return ChaptersLogicModule.AvailableLevelsCount < next ? totalUnlockedLevelId : chaptersUnlockedLevelId;
    }

    /// <summary>Counts a completed level and raises the events.</summary>
    /// <param name="isMainLevel">It belongs to the player's progress.</param>
    /// <param name="isChaptersLevel">It was a new one of the chapters, no repeated one.</param>
    public void LevelCompleted(bool isMainLevel, bool isChaptersLevel)
    {
        if (isMainLevel)
        {
            TotalUnlockedLevelId++;
            CompletedLevelsCommonCount++;
            if (isChaptersLevel)
            {
                ChaptersUnlockedLevelId++;
            }
            else
            {
                AnalyticsDataProvider.CurrentRepeatedLevel++;
            }
            AnalyticsDataProvider.TotalUnlockedLevelIdIsUpdated = true;
        }
        Guard.Raise(OnLevelCompletedEarlyCall, LevelInfo.LevelType.Default);
        Guard.Raise(OnLevelCompleted, LevelInfo.LevelType.Default);
    }

    /// <summary>The developer's way forward. There is none back.</summary>
    public void SetCheatPanelLevelId(string language, int levelId)
    {
        ChapterSetUnlockedLevelId(language, levelId);
        SetUnlockedLevelId(language, levelId);
    }
}
