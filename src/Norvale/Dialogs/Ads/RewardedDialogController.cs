/*
 * Gives the player a last offer of a reward for an ad, and closes itself whatever the ad's
 * outcome. Callers ask IsDialogAvailable first, since ShowDialog does not check it. The button
 * starts the ad and locks the dialog meanwhile; its result reaches RewardCallback, which closes
 * the dialog and then grants the reward. The reward is read from the settings at each show and
 * again when it is granted.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Localization;
using Norvale.Services.Network;

namespace Norvale.Dialogs.Reward;

/// <summary>Offers a small reward for a video when the player leaves the shop.</summary>
public sealed class RewardedDialogController : CardDialogController, IRewardedCallback
{
    private readonly Hero _rewardsStartingPoint = new("coins-stack");
    /// <summary>
    /// Stays empty until ShowDialog puts the reward cell in; the fixed size holds its place on the
    /// card.
    /// </summary>
    private readonly Node _reward = new() { Size = new Vector2(Theme.ContentWidth, 112) };
    private readonly RewardedButton _rewardedButton = new(Placement.RewardedDialogExitStore);

    public RewardedDialogController()
    {
        _rewardedButton.Saying(LocalizationKeys.DialogRewardedDialogExitStoreButtonKey);
        PushButton refusal = Buttons.Refusal("").Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationCloseKey);
        refusal.Clicked += CloseDialog;
        // Who refuses while the ad plays would lose the reward.
        _rewardedButton.OnClickResultEvent += isStarted => SetInteractable(!isStarted);
        // Unlocks only a dialog that is still open. If RewardCallback has already closed it,
        // IsDialogOpen is false and it stays locked while the closing animation plays.
        _rewardedButton.OnRewardedFinishCallback += _ => SetInteractable(IsDialogOpen);
        Card = DialogCard.WithRibbon("", _rewardsStartingPoint);
        Card.Title.Saying(LocalizationKeys.DialogRewardedDialogExitStoreTitleKey);
        Card.Add(new Label(Texts.Body).Saying(LocalizationKeys.DialogRewardedDialogExitStoreMessageKey), _reward, _rewardedButton, refusal);
        // Has to follow the assignment of Card, whose sibling index AddBehindCard reads.
        AddBehindCard(new Confetti(), new RewardCounters("rewarded_dialog"));
    }

    /// <summary>
    /// Reads the placement from the button, so the name follows a change made through Initialize.
    /// </summary>
    public override string AlternativeDialogNameForAnalytic => $"{GetKey()}_{_rewardedButton.Placement}";

    private static RewardedDialogExitStoreSettings Settings => GameSettings.Instance.RewardedDialogExitStoreSettings;

    /// <summary>Whether the player has come far enough and is online.</summary>
    public static bool IsDialogAvailable() =>
        Settings.Enabled
        && GameLevelData.Current.ChaptersUnlockedLevelId >= Settings.UnlockLevel
        && NetworkSystem.IsInternetAvailable;

    public override object GetKey() => DialogType.Reward;

    /// <summary>
    /// The back key cannot dismiss it; the refusal button or the end of the ad does.
    /// </summary>
    public override bool IsCancelable() => false;

    public void Initialize(Placement placement) => _rewardedButton.ChangePlacement(placement);

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        _rewardedButton.RewardedCallback = this;
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        StoreContainer reward = Settings.RewardValue;
        // The same instance can show again, and without this the new cell would join the one from
        // the last show.
        _reward.DestroyChildren();
        _reward.Add(RewardCell.Wide(GameSettingsService.Get.PlayerItemsMap[reward.Type].IconName, $"+{reward.Amount}"));
    }

    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        // Closes on failure as well, so the offer is not repeated in the same showing. The reward
        // below needs both flags: a success that did not come from a rewarded ad grants nothing.
        CloseDialog();
        if (isSuccess && fromRewarded)
        {
            CollectItemsVfxManager.Instance.Show([Settings.RewardValue], _rewardsStartingPoint.WorldPosition);
            PlayerInventory.Instance.StoreItemToInventory(
                Settings.RewardValue, "rewarded_dialog_exit_store", "rewarded", "dialog_exit_store", silence: true);
        }
    }
}
