/*
 * Checks what the game remembers of a player: the texts of the storage keys, the progress in each
 * language and the list of found words. xUnit builds the class anew for each test, so each one
 * starts on its own ConfiguredGame and disposes of it at the end. The private properties look up
 * the static instances at each use, and the language set with SetLocalName decides whose progress
 * they show, so the place of that call among the others matters.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Tutorials;

namespace Norvale.Tests;

public sealed class PlayerDataTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public PlayerDataTests()
    {
        // Kept at three so that a fourth word pushes out the oldest, as TheOldestWordsAreForgotten
        // expects.
        _game.Settings.DictionarySettings.GameDictionaryMaxWordsCount = 3;
        _game.Settings.AnalyticsSettings.CombinedEvents.Clear(); // they ask services that are not here
    }

    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    private static GameLevelData Levels => GameLevelData.Current;

    private static WordDictionaryData Words => PlayerInventory.Instance.LocalPlayerData.GameProgress.WordDictionary;

    public void Dispose() => _game.Dispose();

    /// <summary>Players of an installed game would lose what these keys name.</summary>
    [Fact]
    public void KeysKeepTheirTexts()
    {
        (string Expected, string Key)[] keys =
        [
            ("_AnalyticsCurrentRepeatedLevel_en_", LocalPrefsKeys.AnalyticsCurrentRepeatedLevel),
            ("_en_LevelTutorialsLevelStartDate", LocalPrefsKeys.LevelTutorialsLevelStartDate),
            ("_SavedLevelInfo_de_Default", LocalPrefsKeys.SavedLevelInfo(LevelInfo.LevelType.Default, "de")),
            ("_RewardCells_Data_en_Default", LocalPrefsKeys.MechanicsData(LevelInfo.LevelType.Default, CrosswordMechanics.RewardCells)),
            ("_RewardCells_CurrentTutorialStep_", LocalPrefsKeys.MechanicsCurrentTutorialStep(CrosswordMechanics.RewardCells)),
            ("_IsHintUsedAtLevel_en_Lamp", LocalPrefsKeys.AnalyticIsHintUsedAtLevel(PlayerItem.Lamp)),
            ("_RewCoinsButtonRewReceived_Default", LocalPrefsKeys.RewardedCoinsButtonRewardsPerLevelReceived),
            ("_DialogAlreadyShown_RateUs", LocalPrefsKeys.DialogAlreadyShown(DialogType.RateUs)),
            ("TutorialSetting:PlayButton", LocalPrefsKeys.TutorialActivity(TutorialType.PlayButton)),
            ("_RCM_nv_hints_settings_NewConfig", LocalPrefsKeys.RemoteConfigManagerIsNewConfig("nv_hints_settings")),
            ("levels_en_LevelsConfig_LastLoadedArchiveUrl", LocalPrefsKeys.LocaleLevelsSettingsLastLoadedArchiveUrl("levels_en")),
            ("_IsLevelCompletedPerfectly_en_Default", Levels.CurrentLevelIsLevelCompletedPerfectlyKey),
        ];
        // The expected texts are spelled out and not built from the same parts, so a change to a
        // part of a key fails here.
        Assert.All(keys, static key => Assert.Equal(key.Expected, key.Key));
    }

    [Fact]
    public void EveryLanguageHasItsOwnProgress()
    {
        // Both flags move both counters to 1. In pt-br they begin at 0 again and only the total
        // moves, giving 1 and 0, while the common count runs across languages and reaches 2. Back
        // in en, the 1 and 1 return with the word.
        Levels.LevelCompleted(isMainLevel: true, isChaptersLevel: true);
        Words.AddWordToGameDictionary("tea", bonusWord: false);
        Settings.SetLocalName("pt-br");
        Levels.LevelCompleted(isMainLevel: true, isChaptersLevel: false);

        Assert.Equal((1, 0, 2), (Levels.TotalUnlockedLevelId, Levels.ChaptersUnlockedLevelId, Levels.CompletedLevelsCommonCount));
        Assert.Empty(Words.GameDictionary());
        Settings.SetLocalName("en");
        Assert.Equal((1, 1, 2), (Levels.TotalUnlockedLevelId, Levels.ChaptersUnlockedLevelId, Levels.CompletedLevelsCommonCount));
        Assert.Single(Words.GameDictionary());
    }

    [Fact]
    public void ProgressNeverGoesBack()
    {
        int changes = 0;
        Levels.UnlockedLevelIdChanged += () => changes++;
        // The 7 holds against the later 5, and the cheat panel's 3 lands in the chapters without
        // pulling the total down. Three writes raise the event only twice.
        Levels.TotalUnlockedLevelId = 7;
        Levels.TotalUnlockedLevelId = 5;
        Levels.SetCheatPanelLevelId("en", 3);
        Assert.Equal((7, 3, 2), (Levels.TotalUnlockedLevelId, Levels.ChaptersUnlockedLevelId, changes));
    }

    /// <summary>The level after the last one still belongs to the chapters; then only the total goes on.</summary>
    [Fact]
    public void AfterTheLastChapterTheLevelsGoOn()
    {
        int last = LevelInfo.TotalLevelsCount;
        // Ids count from 0, so last - 1 is the final level. With last = 100 the current id goes
        // 99, 100, 101, the 101 being read from the total with ChapterProgressIsActive off.
        Levels.SetCheatPanelLevelId("en", last - 1);
        Assert.Equal(last - 1, Levels.GetCurrentGameLevelId());
        Levels.LevelCompleted(isMainLevel: true, isChaptersLevel: true);
        GameLevelData.ChapterProgressIsActive = true;
        Assert.Equal(last, Levels.GetCurrentGameLevelId());
        Levels.LevelCompleted(isMainLevel: true, isChaptersLevel: false);
        GameLevelData.ChapterProgressIsActive = false;
        Assert.Equal((last + 1, 2), (Levels.GetCurrentGameLevelId(), AnalyticsDataProvider.CurrentRepeatedLevel));
        // Past the end, older levels come round: with last = 100, id 101 has the words of id 100 /
        // 2 + 1 = 51.
        LevelInfo again = new(last + 1, LevelInfo.LevelType.None);
        Assert.True(again.IsRepeatLevel);
        Assert.Equal(new LevelInfo((last / 2) + 1, LevelInfo.LevelType.None).Words, again.Words);
    }

    [Fact]
    public void ALevelInOneLanguageMovesNothingInAnother()
    {
        Settings.SetLocalName("de");
        int last = LevelInfo.TotalLevelsCount;
        Levels.SetCheatPanelLevelId("de", last);
        Levels.TotalUnlockedLevelId = last + 5;
        Settings.SetLocalName("en");
        // Switched on while en is current, where the chapters are not finished. In de, where they
        // are, the total must still win: last + 5 and not last.
        GameLevelData.ChapterProgressIsActive = true;
        Settings.SetLocalName("de");
        Assert.Equal(last + 5, Levels.GetCurrentGameLevelId());
    }

    [Fact]
    public void TheOldestWordsAreForgotten()
    {
        foreach (string word in (string[])["a", "b", "c", "d"])
        {
            Words.AddWordToGameDictionary(word, bonusWord: false);
        }
        Assert.Equal(["d", "c", "b"], Words.GameDictionary().Select(static word => word.Word));
    }

    [Fact]
    public void AWordFoundAgainComesToTheFront()
    {
        Words.AddWordToGameDictionary("cat", bonusWord: false);
        Words.AddWordToGameDictionary("act", bonusWord: false);
        // Blanks are cut and case is ignored, so this is cat again: it moves ahead of act instead
        // of becoming a third entry, and takes the later bonus flag. The blank word after it adds
        // nothing.
        Words.AddWordToGameDictionary(" Cat ", bonusWord: true);
        Words.AddWordToGameDictionary("  ", bonusWord: true);
        Assert.Equal([new DictionaryWordInfo("cat", true), new DictionaryWordInfo("act", false)], Words.GameDictionary());
    }
}
