/*
 * Reports hint buttons, used hints, reward cells, shuffles and a cancelled finger. A used hint has
 * two reports: TrackUseHint sends a level_info entry and stores marks and counts, of which the
 * completion reports later read the counts, while TrackUseHintAdditional sends the details with
 * coins or an amount. Reward cells have a like pair, but store nothing here. DescribeHint and
 * TrackHelp hold the parameters that several events share.
 */
using Norvale.Data;
using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>Help that the player takes.</summary>
public sealed partial class AnalyticsController
{
    /// <summary>Not reported: the coins tell it.</summary>
    public enum HintSourceType
    {
        /// <summary>One that the player held.</summary>
        Accumulation = 0,

        /// <summary>Paid with coins.</summary>
        Bought = 1,
    }

    /// <summary>
    /// Read from the inventory at each use, so a report shows the coins of that moment. A report
    /// sent before the payment would show the old sum.
    /// </summary>
    private static int CoinsBalance => PlayerInventory.Instance.CloudPlayerData.Coins.CoinsCount;

    /// <param name="available">The player can have it: it is there, free, or the coins are enough.</param>
    public void TrackOnHintButtonClick(PlayerItem playerItem, IPlayedCrossword crosswordController, bool available) =>
        Aggregator.TrackEvent($"hint_click_{playerItem.ToLowerName()}", new()
        {
            ["available"] = ToText(available),
            ["unique_level_id"] = crosswordController.LevelInfo.CorrectId,
            ["user_level"] = UserLevel,
            ["words_left"] = crosswordController.GetUnguessedWordsCount().ToString(),
            ["coins_balance"] = CoinsBalance.ToString(),
            ["language"] = AnalyticsDataProvider.language,
        });

    public void TrackUseHint(LevelInfo levelInfo, PlayerItem hintType, int hintUsed)
    {
        TrackLevelInfo(levelInfo, new Dictionary<string, object?> { ["use_hint"] = hintType.ToLowerName(), ["lvlid"] = levelInfo.CorrectId });
        // Two marks of different reach: this one belongs to the level type, the next to the kind
        // of hint. ResetLevelParameters clears both when a new level starts.
        DataServices.Local.SetBool(LocalPrefsKeys.SelectWordInfoAnalyticIsHintUsed(levelInfo.Type), true);
        DataServices.Local.SetBool(LocalPrefsKeys.AnalyticIsHintUsedAtLevel(hintType), true);
        Dictionary<PlayerItem, int> used = HintsUsedCountAtLevel;
        // An item with no entry counts from 0; with 1 stored and 2 more used, 3 is kept. The
        // assignment to the property below does the storing, so it must follow the change.
        used[hintType] = used.GetValueOrDefault(hintType) + hintUsed;
        HintsUsedCountAtLevel = used;
    }

    /// <summary>Comes after the player has paid.</summary>
    /// <param name="hintedWords">The words that the hint touched.</param>
    /// <param name="hintsUsed">-1 for one that was bought.</param>
    public void TrackUseHintAdditional(
        IPlayedCrossword crossword, PlayerItem hintType, int coinsSpent, IReadOnlyList<string>? hintedWords, int hintsUsed)
    {
        Dictionary<string, object?> parameters = DescribeHint(crossword, hintedWords);
        // Parachute reports how many were used, as a number, and no coins. Other hints report the
        // coins: 40 spent out of 100 gives a balance of "60", as the payment is already done.
        if (hintType == PlayerItem.Parachute)
        {
            parameters["amount"] = hintsUsed;
        }
        else
        {
            parameters["coins_balance"] = CoinsBalance.ToString();
            parameters["coins_spent"] = coinsSpent.ToString();
        }
        Aggregator.TrackEvent($"hint_use_{hintType.ToSnakeName()}", parameters);
    }

    /// <summary>
    /// Adds nothing to HintsUsedCountAtLevel: the completion reports take the number of reward
    /// cells from RewardCellsCrosswordsMechanics.
    /// </summary>
    public void TrackUseRewardCell(LevelInfo levelInfo) =>
        TrackLevelInfo(levelInfo, new Dictionary<string, object?> { ["use_hint"] = "rv_cell", ["lvlid"] = levelInfo.CorrectId });

    public void TrackUseRewardCellAdditional(IPlayedCrossword crossword, IReadOnlyList<string> hintedWords) =>
        Aggregator.TrackEvent("hint_use_rv_cell", DescribeHint(crossword, hintedWords));

    public void TrackOnRewardCellClick(IPlayedCrossword crosswordController) => TrackHelp("hint_click_rv_cell", crosswordController);

    /// <summary>
    /// Sends the event only; ShuffleUsedCountAtLevel is not raised here.
    /// </summary>
    public void TrackUseShuffleEvent(IPlayedCrossword crosswordController) => TrackHelp("hint_use_shuffle", crosswordController);

    public void TrackCancelFingerEvent(IPlayedCrossword crosswordController) => Aggregator.TrackEvent("hint_cancel_finger", new()
    {
        ["unique_level_id"] = crosswordController.LevelInfo.CorrectId,
        ["user_level"] = UserLevel,
        ["words_left"] = crosswordController.GetUnguessedWordsCount().ToString(),
        ["language"] = AnalyticsDataProvider.language,
    });

    /// <summary>
    /// The words may be null, and the key is present even then. Each call gives a new dictionary,
    /// which TrackUseHintAdditional extends before sending.
    /// </summary>
    private static Dictionary<string, object?> DescribeHint(IPlayedCrossword crossword, IReadOnlyList<string>? words) => new()
    {
        ["user_level"] = UserLevel,
        ["language"] = AnalyticsDataProvider.language,
        ["unique_level_id"] = crossword.LevelInfo.CorrectId,
        ["words_left"] = crossword.GetUnguessedWordsCount().ToString(),
        ["words"] = words,
    };

    private void TrackHelp(string eventName, IPlayedCrossword crossword) => Aggregator.TrackEvent(eventName, new()
    {
        ["unique_level_id"] = crossword.LevelInfo.CorrectId,
        ["user_level"] = UserLevel,
        ["words_left"] = crossword.GetUnguessedWordsCount().ToString(),
        ["coins_balance"] = CoinsBalance.ToString(),
        ["language"] = AnalyticsDataProvider.language,
    });
}
