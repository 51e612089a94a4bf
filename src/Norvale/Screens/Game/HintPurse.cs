/*
 * Decides how a hint is paid for, takes the payment from the player's inventory and reports it to
 * analytics. CanPay answers beforehand whether either means suffices. Pay then chooses between
 * held hints and coins, and both ways end in SendBiOutcome.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;

namespace Norvale.Screens;

/// <summary>Pays for hints and reports it: held ones first, then coins.</summary>
public sealed class HintPurse(CrosswordController crossword)
{
    private static PlayerInventory Inventory => PlayerInventory.Instance;

    /// <summary>What a spending on this hint is called in analytics.</summary>
    public static string SourceOf(PlayerItem item) => $"hint_{item.ToString().ToLowerInvariant()}";

    /// <summary>
    /// One held hint or enough coins will do. Coins equal to the price are enough.
    /// </summary>
    public static bool CanPay(PlayerItem item, HintInfo settings) =>
        Inventory.CloudPlayerData.Hints.HintCount(item) > 0 || Inventory.CloudPlayerData.Coins.CoinsCount >= settings.HintPrice;

    /// <summary>
    /// Does not check the balance itself, so CanPay should have said yes before. A single held hint
    /// is enough to keep the coins untouched.
    /// </summary>
    public void Pay(PlayerItem item, HintInfo settings, string[]? hintedWords, int hintsUsed)
    {
        int held = Inventory.CloudPlayerData.Hints.HintCount(item);
        if (held < 1)
        {
            ProcessUsingHintByCoins(item, settings, hintedWords);
        }
        else
        {
            ProcessUsingInventoryHint(item, held, hintsUsed, hintedWords);
        }
    }

    private void ProcessUsingInventoryHint(PlayerItem item, int held, int hintsUsed, string[]? hintedWords)
    {
        // Works from the count that Pay has read: 3 held and 2 used leaves 1.
        Inventory.CloudPlayerData.Hints.SetHintCount(item, held - hintsUsed);
        AnalyticsController.Instance.TrackUseHintAdditional(crossword, item, coinsSpent: 0, hintedWords, hintsUsed);
        SendBiOutcome(item.GetBiItemName(), hintsUsed, "hints_usage", PlayerItemHelper.GetPlayerItemCostInCoins(item, hintsUsed));
    }

    /// <summary>One price, whatever the hint opened.</summary>
    private void ProcessUsingHintByCoins(PlayerItem item, HintInfo settings, string[]? hintedWords)
    {
        // The price is taken once, and the number of hints used plays no part on this way.
        Inventory.CloudPlayerData.Coins.CoinsCount -= settings.HintPrice;
        AnalyticsController.Instance.TrackLevelSpendCoins(crossword.LevelInfo.Type, settings.HintPrice);
        AnalyticsController.Instance.TrackUseHintAdditional(crossword, item, settings.HintPrice, hintedWords, hintsUsed: -1);
        AnalyticsController.Instance.TrackCoinsOutcomeEvent(SourceOf(item), settings.HintPrice);
        // Here coins are the currency and the hint is the source. For a held hint the hint itself
        // is the currency, and its worth in coins is worked out separately.
        SendBiOutcome(PlayerItem.Coins.GetBiItemName(), settings.HintPrice, item.GetBiItemName(), settings.HintPrice);
    }

    /// <summary>Only what has a name in the collector is reported to it.</summary>
    private static void SendBiOutcome(string? currency, int amount, string? sourceName, int valueInCoins)
    {
        if (currency is not null && sourceName is not null)
        {
            AnalyticsController.Instance.BiProvider?.BiEvents?.SendCurrencyOutcome(currency, amount, "core", sourceName, valueInCoins);
        }
    }
}
