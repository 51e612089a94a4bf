using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Tutorials;

namespace Norvale.Screens;

// Who may use a hint, and who pays: held hints first, then coins.
public sealed partial class GameScreenController
{
    public void OnHintClick(PlayerItem item)
    {
        UseHint(item, free: false);
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
        _gameProcessors.ForEach(processor => processor.OnHintClick(item));
    }

    public void UseHint(PlayerItem item, bool free)
    {
        if (!CrosswordController.HasAvailableHint())
        {
            return;
        }
        HintInfo settings = GameSettings.Instance.HintsSettings.GetHintSettings(item)!;
        bool isAvailable = free
            || Inventory.CloudPlayerData.Hints.HintCount(item) > 0
            || Inventory.CloudPlayerData.Coins.CoinsCount >= settings.HintPrice;
        AnalyticsController.Instance.TrackOnHintButtonClick(item, CrosswordController, isAvailable);
        if (!isAvailable)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.Store);
            DialogsManager.Instance.ShowShopDialog(SourceOf(item));
            return;
        }
        if (item == PlayerItem.Finger)
        {
            TutorialsController.Instance.SetEvent(TutorialType.FingerHintUsing);
        }
        ShowHint(item, free, settings);
    }

    private void DropParachutes() =>
        ShowHint(PlayerItem.Parachute, free: false, GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem.Parachute)!);

    private void ShowHint(PlayerItem item, bool free, HintInfo settings) =>
        HintControllerFactory.Instance.GetHintController(item, this).ShowHint((isUsed, hintsUsed, hintedWords) =>
            ShowHintOnComplete(item, free, settings, isUsed, hintedWords, hintsUsed));

    /// <summary>A hint that opened nothing costs nothing.</summary>
    public void ShowHintOnComplete(PlayerItem item, bool free, HintInfo settings, bool success, IReadOnlyList<WordInfo>? hintedWords, int hintsUsed)
    {
        if (!success)
        {
            return;
        }
        if (!free)
        {
            Pay(item, settings, hintedWords?.Select(static word => word.Word).ToArray(), hintsUsed);
        }
        AnalyticsController.Instance.TrackUseHint(LevelInfo.Type, Locale, LevelInfo.LevelId, item, LevelInfo.CorrectId, hintsUsed);
        AnalyticsController.Instance.TrackDeadlockHintUse(LevelInfo.Type, item);
    }

    /// <summary>An ad has opened a cell.</summary>
    public void TrackUseRewardCell(CrosswordCharacterController cell)
    {
        AnalyticsController.Instance.TrackUseRewardCell(Locale, LevelInfo.LevelId, LevelInfo.CorrectId);
        AnalyticsController.Instance.TrackUseRewardCellAdditional(
            Locale, CrosswordController, [.. CrosswordController.GetWordsInfoByCharacterController(cell, onlyUnguessed: true).Select(static word => word.Word)]);
    }

    private static string SourceOf(PlayerItem item) => $"hint_{item.ToString().ToLowerInvariant()}";

    /// <summary>Only what has a name in the collector is reported to it.</summary>
    private static void SendBiOutcome(string? currency, int amount, string? sourceName, int valueInCoins)
    {
        if (currency is not null && sourceName is not null)
        {
            AnalyticsController.Instance.BiProvider?.BiEvents?.SendCurrencyOutcome(currency, amount, "core", sourceName, valueInCoins);
        }
    }

    private void Pay(PlayerItem item, HintInfo settings, string[]? hintedWords, int hintsUsed)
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
        Inventory.CloudPlayerData.Hints.SetHintCount(item, held - hintsUsed);
        AnalyticsController.Instance.TrackUseHintAdditional(
            Inventory.CloudPlayerData.Coins.CoinsCount,
            Locale,
            CrosswordController.Mechanics,
            AnalyticsController.HintSourceType.Accumulation,
            item,
            CrosswordController,
            0,
            hintedWords,
            hintsUsed);
        SendBiOutcome(item.GetBiItemName(), hintsUsed, "hints_usage", PlayerItemHelper.GetPlayerItemCostInCoins(item, hintsUsed));
    }

    /// <summary>One price, whatever the hint opened.</summary>
    private void ProcessUsingHintByCoins(PlayerItem item, HintInfo settings, string[]? hintedWords)
    {
        Inventory.CloudPlayerData.Coins.CoinsCount -= settings.HintPrice;
        AnalyticsController analytics = AnalyticsController.Instance;
        analytics.TrackLevelSpendCoins(LevelInfo.Type, settings.HintPrice);
        analytics.TrackUseHintAdditional(
            Inventory.CloudPlayerData.Coins.CoinsCount,
            Locale,
            CrosswordController.Mechanics,
            AnalyticsController.HintSourceType.Bought,
            item,
            CrosswordController,
            settings.HintPrice,
            hintedWords,
            hintsUsed: -1);
        analytics.TrackCoinsOutcomeEvent(SourceOf(item), settings.HintPrice);
        SendBiOutcome(PlayerItem.Coins.GetBiItemName(), settings.HintPrice, item.GetBiItemName(), settings.HintPrice);
    }
}
