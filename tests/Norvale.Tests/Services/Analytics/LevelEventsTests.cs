/*
 * Checks the events that AnalyticsController sends while a level is opened, played and completed,
 * down to their text and order. Begin sets up the game logic, a single chapter and a small
 * crossword with fixed counts; Open and Trace then call the controller as a played level would,
 * with no game screen involved. Each test compares what TakeReports returns, and since that call
 * also empties the list, it is used to drop whatever came before the step under test.
 */
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.Tests;

public sealed class LevelEventsTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a test replaces it with the restarted game, and Dispose then has to
    /// act on that one.
    /// </summary>
    private ConfiguredGame _game;
    private Crossword _crossword = null!;

    public LevelEventsTests() => _game = Begin(new ConfiguredGame());

    private static AnalyticsController Analytics => AnalyticsController.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ALevelBeginsWithItsEventsInOrder()
    {
        // Comes back as launch_source at the end of level_start.
        LevelOpenSource = "main_screen";
        Open(LevelInfoState.Start);
        string[] begun = _game.TakeReports();
        Assert.Equal(
            [
                "level_info {en: {level_3: {state: start, lvlid: en_base_0.3, level_source: default}}}",
                "en 3",
                "coins_words_info {levels: 3, language: en}",
                "level_started {chain: common, chain_level_number: 3, level_id: en_base_0.3, open_number: 1, pattern: AELRT, start_number: 1, " +
                    "total_words: 2, mechanics: coins_words,hard_level}",
            ],
            begun[..^1]);
        // The last line is checked only at its start and its end; the exact comparison above
        // leaves it out.
        Assert.StartsWith("level_start {user_level: 0, language: en, coins_balance: 50, local_time: 12, unique_level_id: en_base_0.3, " +
            "chapter_id: 1, chapter_stage_id: 1, chapter_country_id: Japan, background_id: $japan-1", begun[^1]);
        Assert.EndsWith("levels_archive: default, has_separate_word: false, launch_source: main_screen}", begun[^1]);

        // A reopened level counts up open_number, and is reported as level_reopen without a launch
        // source.
        Open(LevelInfoState.Reopen);
        string[] reopened = _game.TakeReports();
        Assert.Contains("open_number: 2", reopened[^2]);
        Assert.StartsWith("level_reopen {", reopened[^1]);
        Assert.DoesNotContain("launch_source", reopened[^1]);

        // With no state to tell of, neither a start nor a reopening may be reported as
        // level_start.
        Open(LevelInfoState.None);
        Assert.DoesNotContain(_game.TakeReports(), static line => line.StartsWith("level_start", StringComparison.Ordinal));
    }

    [Fact]
    public void EachWordTellsHowLongItTook()
    {
        Open(LevelInfoState.Start);
        _game.Host.StepFor(5);
        _game.TakeReports();
        // A word that was already found does not restart the clock, so the correct word after it
        // still says 5 seconds. The correct one does, and the bonus word 3 seconds later says 3.
        Trace("late", SelectWordResult.AlreadyFound);
        Trace("late", SelectWordResult.Correct);
        _game.Host.StepFor(3);
        Trace("tale", SelectWordResult.BonusWord);
        const string Always = "user_level: 0, unique_level_id: en_base_0.3";
        // Only the correct word carries found_order and open_letters. They come from the crossword
        // below, which reports one guessed word and hinted letters for "late".
        Assert.Equal(
            [
                $"select_word {{word: late, {Always}, type: already_found, language: en, seconds_after_last_finding: 5, mechanics: [coins_words]}}",
                $"select_word {{word: late, {Always}, type: correct, language: en, seconds_after_last_finding: 5, mechanics: [coins_words], " +
                    "found_order: 1, open_letters: True}",
                $"select_word {{word: tale, {Always}, type: bonus_word, language: en, seconds_after_last_finding: 3, mechanics: [coins_words]}}",
            ],
            _game.TakeReports());
    }

    [Fact]
    public void ACompletedLevelTellsWhatItTook()
    {
        Open(LevelInfoState.Start);
        _game.Host.StepFor(4);
        // Stops the level's time without reporting it, so the next 4 seconds do not count and
        // complete_time is 4, not 8.
        Analytics.TryTrackLevelTime(LevelInfo.LevelType.Default, track: false);
        _game.Host.StepFor(4);
        Analytics.TrackLevelSpendCoins(LevelInfo.LevelType.Default, 30);
        Analytics.TrackUseHint(_crossword.LevelInfo, PlayerItem.Lamp, 1);
        // The counter is static; the expected 1 holds only if it stands at 0 once the level is
        // open.
        ShuffleUsedCountAtLevel++;
        // The combo names level 0, the same as user_level in the report, and combos are switched
        // on below, so its 4 is expected in level_complete.
        GameLevelData.Current.ComboInfo = new ComboInfo { LevelId = 0, MaxComboCount = 4 };
        _game.Settings.ComboSettings.Enabled = true;
        // Open set the balance to 50; 20 is what remains after the 30 coins reported as spent.
        PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount = 20;
        _game.TakeReports();
        Analytics.TrackCompleteLevel(_crossword);
        string[] lines = _game.TakeReports();
        Assert.StartsWith("level_completed {bonus_words_found: 2, chain: common, chain_level_number: 3, complete_time: 4, hint_open_first_letter_used: 1", lines[0]);
        Assert.StartsWith("level_complete {language: en, user_level: 0, coins_balance: 20, local_time: 12, complete_time: 4, coins_spent: 30, сombo_сhain: 4", lines[1]);
        Assert.EndsWith("shuffles_used: 1, hint_use_lamp: 1, hint_use_finger: 0, hint_use_parachute: 0, hint_use_plane: 0}", lines[1]);
    }

    [Fact]
    public void HintsTellWhatTheyCost()
    {
        PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount = 90;
        _game.TakeReports();
        Analytics.TrackOnHintButtonClick(PlayerItem.Lamp, _crossword, available: true);
        // A hint paid with coins reports the balance and the price. The next one costs nothing and
        // reports its amount of 3 instead.
        Analytics.TrackUseHintAdditional(_crossword, PlayerItem.Lamp, coinsSpent: 60, ["late", "real"], hintsUsed: -1);
        Analytics.TrackUseHintAdditional(_crossword, PlayerItem.Parachute, coinsSpent: 0, ["late", "real"], hintsUsed: 3);
        const string Level = "unique_level_id: en_base_0.3", Words = "words_left: 1, words: [late, real]";
        // The balance is still 90 after a hint for 60, because tracking a hint only reports it and
        // takes no coins.
        Assert.Equal(
            [
                $"hint_click_lamp {{available: true, {Level}, user_level: 0, words_left: 1, coins_balance: 90, language: en}}",
                $"hint_use_lamp {{user_level: 0, language: en, {Level}, {Words}, coins_balance: 90, coins_spent: 60}}",
                $"hint_use_parachute {{user_level: 0, language: en, {Level}, {Words}, amount: 3}}",
            ],
            _game.TakeReports());
    }

    [Fact]
    public void TheFirstLevelAfterAStartKeepsTheOldTime()
    {
        Open(LevelInfoState.Start);
        _game.Host.StepFor(3);
        // Opening the level again within the same run sets its play time back to 0.
        Open(LevelInfoState.Start);
        Assert.Equal(0, PlayTime());
        _game.Host.StepFor(3);
        // The play time is kept in the local preferences, which the restarted game shares. Its
        // first opening continues from the 3 seconds before the restart, and 2 more make 5.
        _game = Begin(_game.Restart());
        Open(LevelInfoState.Start);
        _game.Host.StepFor(2);
        Assert.Equal(5, PlayTime());

        static int PlayTime() => Norvale.Services.DataServices.Local.GetInt(LocalPrefsKeys.LevelInfoAnalyticPlayTime(LevelInfo.LevelType.Default));
    }

    /// <summary>
    /// Level 7 is unlocked in all cases. Reports go back to 6 only if the flag is set and the saved
    /// state has each word of the level. A missing word, an empty state, JSON that is cut off and a
    /// null word list all count as not solved and must not throw.
    /// </summary>
    [Theory]
    [InlineData(true, "solved", 6)]
    [InlineData(false, "solved", 7)]
    [InlineData(true, "begun", 7)]
    [InlineData(true, "", 7)]
    [InlineData(true, "{\"Words\":", 7)]
    [InlineData(true, "{\"Words\":null}", 7)]
    public void UntilTheNextLevelOpensReportsSpeakOfTheCompletedOne(bool isUpdated, string state, int expected)
    {
        GameLevelData.Current.TotalUnlockedLevelId = 7;
        // The level has the words "late" and "real". The solved state also holds "tale", which is
        // not one of them and must not get in the way; the begun state lacks "real".
        GameLevelData.Current.CrosswordState = state switch
        {
            "solved" => JsonConvert.SerializeObject(new CrosswordStateData(3, _crossword.LevelInfo.Words, ["late", "real", "tale"])),
            "begun" => JsonConvert.SerializeObject(new CrosswordStateData(3, _crossword.LevelInfo.Words, ["late"])),
            _ => state,
        };
        AnalyticsDataProvider.TotalUnlockedLevelIdIsUpdated = isUpdated;
        Assert.Equal(expected, AnalyticsDataProvider.user_level);
    }

    private ConfiguredGame Begin(ConfiguredGame game)
    {
        game.Host.StepUntil(new GameLogic().Setup());
        List<ChapterInfo> chapters = game.Settings.ChaptersSettings.ChaptersList;
        // Leaves one chapter for levels 1 to 10, so that level_start names chapter 1, stage 1,
        // Japan and $japan-1 whatever the settings held.
        chapters.Clear();
        chapters.Add(new ChapterInfo
        {
            Id = "Japan",
            LevelsCount = 10,
            GlobalLevelIdOfChapterBegin = 1,
            GlobalLevelIdOfChapterEnd = 10,
            Stages = [new ChapterStageInfo { Level = 1, Back = "$japan-1" }],
        });
        // Two words give total_words: 2, and their distinct letters in alphabetical order give the
        // pattern AELRT.
        _crossword = new Crossword(Levels.Make(4, 5, "late 0 0", "real 1 1 h"));
        game.TakeReports();
        return game;
    }

    private void Open(LevelInfoState state)
    {
        // Gives each opening the same 50 coins and drops older reports, so the caller sees only
        // the events of this one.
        PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount = 50;
        _game.TakeReports();
        // The three calls follow the order in which ALevelBeginsWithItsEventsInOrder expects their
        // events.
        Analytics.TrackLevelState(_crossword.LevelInfo, state);
        // Only CoinWords is a configured mechanic, so the cast relies on it being first in the
        // list.
        Analytics.TrackStartConfiguredMechanics((BaseConfiguredCrosswordMechanics)_crossword.Mechanics[0], "en", 3);
        Analytics.TrackLevelOpen(_crossword, state);
    }

    private void Trace(string word, SelectWordResult result) => Analytics.TrackSelectWord(_crossword, word, result);

    /// <summary>
    /// Stands in for a played level with constant answers, which return in the expected texts: one
    /// unguessed word as words_left: 1, two bonus words as bonus_words_found: 2.
    /// </summary>
    private sealed class Crossword : IPlayedCrossword
    {
        public Crossword(LevelInfo levelInfo)
        {
            LevelInfo = levelInfo;
            Mechanics = [new CoinWords(), new HardLevel()];
        }

        public LevelInfo LevelInfo { get; }

        public IReadOnlyList<BaseCrosswordMechanics> Mechanics { get; }

        public bool LevelHasSeparatedWord => false;

        public int GetGuessedWordsCount() => 1;

        public int GetUnguessedWordsCount() => 1;

        public int GetGuessedBonusWordsCount() => 2;

        public int GetMechanicsCellsCount(CrosswordMechanics mechanics) => 0;

        public bool HasHintedLetters(string word) => word == "late";
    }

    /// <summary>
    /// A mechanic with a kind and no behaviour. It is named both when the level starts and with
    /// each selected word.
    /// </summary>
    private sealed class CoinWords() : BaseConfiguredCrosswordMechanics(new CrosswordController())
    {
        public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.CoinsWords;

        public override bool ExistsAtLevel => false;

        public override void CreateMechanic()
        {
        }

        public override void RestoreMechanic()
        {
        }
    }

    /// <summary>
    /// Not a configured mechanic: level_started names it after coins_words, while the select_word
    /// events leave it out.
    /// </summary>
    private sealed class HardLevel() : BaseCrosswordMechanics(new CrosswordController())
    {
        public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.HardLevel;

        public override bool IsAvailable => true;

        public override bool ExistsAtLevel => false;
    }
}
