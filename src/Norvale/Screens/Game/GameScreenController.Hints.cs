/*
 * Decides whether a hint may be used, has it shown and charges for it afterwards. A click goes
 * through UseHint, which turns it away when nothing can be opened or leads to the shop when it
 * cannot be paid, and then through ShowHint to the hint's own controller. That controller calls
 * back into ShowHintOnComplete, where payment and the analytics of use happen.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Tutorials;

namespace Norvale.Screens;

// Who may use a hint.
public sealed partial class GameScreenController
{
    private readonly HintPurse _hintPurse;

    public void OnHintClick(PlayerItem item)
    {
        UseHint(item, free: false);
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
        // Processors hear of the click even when UseHint refused it or opened the shop.
        _gameProcessors.ForEach(processor => processor.OnHintClick(item));
    }

    public void UseHint(PlayerItem item, bool free)
    {
        if (!CrosswordController.HasAvailableHint())
        {
            return;
        }
        HintInfo settings = GameSettings.Instance.HintsSettings.GetHintSettings(item)!;
        // This only asks whether the player can pay; the purse is charged after the hint reports
        // success.
        bool isAvailable = free || HintPurse.CanPay(item, settings);
        AnalyticsController.Instance.TrackOnHintButtonClick(item, CrosswordController, isAvailable);
        if (!isAvailable)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.Store);
            DialogsManager.Instance.ShowShopDialog(HintPurse.SourceOf(item));
            return;
        }
        if (item == PlayerItem.Finger)
        {
            TutorialsController.Instance.SetEvent(TutorialType.FingerHintUsing);
        }
        ShowHint(item, free, settings);
    }

    /// <summary>A hint that opened nothing costs nothing.</summary>
    public void ShowHintOnComplete(PlayerItem item, bool free, HintInfo settings, bool success, IReadOnlyList<WordInfo>? hintedWords, int hintsUsed)
    {
        if (!success)
        {
            return;
        }
        if (!free)
        {
            _hintPurse.Pay(item, settings, hintedWords?.Select(static word => word.Word).ToArray(), hintsUsed);
        }
        // A free hint skips the purse but is still tracked as used.
        AnalyticsController.Instance.TrackUseHint(LevelInfo, item, hintsUsed);
        AnalyticsController.Instance.TrackDeadlockHintUse(LevelInfo.Type, item);
    }

    /// <summary>An ad has opened a cell.</summary>
    public void TrackUseRewardCell(CrosswordCharacterController cell)
    {
        AnalyticsController.Instance.TrackUseRewardCell(LevelInfo);
        AnalyticsController.Instance.TrackUseRewardCellAdditional(
            CrosswordController, [.. CrosswordController.GetWordsInfoByCharacterController(cell, onlyUnguessed: true).Select(static word => word.Word)]);
    }

    /// <summary>
    /// Goes past UseHint, so no button click is tracked and no shop opens. It is not free: once it
    /// has opened something, the purse is charged.
    /// </summary>
    private void DropParachutes() =>
        ShowHint(PlayerItem.Parachute, free: false, GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem.Parachute)!);

    /// <summary>
    /// The controller reports the count before the words; ShowHintOnComplete takes them the other
    /// way round.
    /// </summary>
    private void ShowHint(PlayerItem item, bool free, HintInfo settings) =>
        HintControllerFactory.Instance.GetHintController(item, this).ShowHint((isUsed, hintsUsed, hintedWords) =>
            ShowHintOnComplete(item, free, settings, isUsed, hintedWords, hintsUsed));
}
