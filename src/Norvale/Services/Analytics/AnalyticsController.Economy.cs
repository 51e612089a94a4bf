/*
 * Reports changes in miles, coins and hints as events, and current totals as properties. Miles and
 * coins go through TrackAmount; hints build their own parameters because they carry a type too.
 * The two kinds are separate: reporting an income does not update a total, so a caller that wants
 * both must call both.
 */
using Norvale.Data;

namespace Norvale.Services.Analytics;

public sealed partial class AnalyticsController
{
    public void TrackMilesIncomeEvent(string source, int amount) => TrackAmount("miles_income", source, amount);

    public void TrackCoinsIncomeEvent(string source, int amount) => TrackAmount("coins_income", source, amount);

    public void TrackCoinsOutcomeEvent(string source, int amount) => TrackAmount("coins_outcome", source, amount);

    public void TrackHintsIncomeEvent(string source, PlayerItem itemType, int amount) => Aggregator.TrackEvent("hint_income", new()
    {
        ["user_level"] = UserLevel,
        ["source"] = source,
        ["type"] = itemType.ToSnakeName(),
        ["amount"] = amount.ToString(),
    });

    public void SetCurrentMilesCount(int milesCount) => Aggregator.TrackProperty("nv_miles", milesCount);

    public void SetCoinsAmount(int coinsAmount) => Aggregator.TrackProperty("nv_coins", coinsAmount);

    public void SetBonusWordsCount(int bonusWordsCount) => Aggregator.TrackProperty("nv_bonus_words_count", bonusWordsCount);

    public void SetHintCount(PlayerItem hint, int amount)
    {
        // Items that are not hints are dropped without a report, so a caller may pass any item.
        if (PlayerItemHelper.IsHint(hint))
        {
            Aggregator.TrackProperty($"nv_hint_{hint.ToLowerName()}", amount);
        }
    }

    /// <summary>
    /// The amount goes out as given, with no sign added: the event name tells income from outcome.
    /// </summary>
    private void TrackAmount(string eventName, string source, int amount) => Aggregator.TrackEvent(eventName, new()
    {
        ["user_level"] = UserLevel,
        ["source"] = source,
        ["amount"] = amount.ToString(),
    });
}
