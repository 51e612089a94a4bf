/*
 * Shows the reward and asks the player to confirm before the ad starts; it does not start the ad
 * itself. The instance is pooled: the constructor builds the card once, InitializePoolItem fills
 * in the current reward, and ReleasePoolItem drops the listeners. Whoever opens it subscribes to
 * Confirm after that filling and does the actual work there.
 */
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Explains, once, what the button beside the wheel does.</summary>
public sealed class GameScreenRewardedButtonConfirmationDialogController : CardDialogController
{
    private readonly RewardCell _reward = RewardCell.Wide("coin", "");

    public GameScreenRewardedButtonConfirmationDialogController()
    {
        PushButton confirm = Buttons.Wide("", Tone.Sun, "video").Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationConfirmKey);
        PushButton close = Buttons.Refusal("").Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationCloseKey);
        confirm.Clicked += OnConfirm;
        close.Clicked += CloseDialog;
        Card = new DialogCard
        {
            Guide = "guide-happy",
            Children =
            {
                new Label(Texts.Body).Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationMessageKey),
                _reward,
                Buttons.Pair(close, confirm),
            },
        };
        Card.Title.Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationTitleKey);
    }

    public event Action? Confirm;

    public override object GetKey() => DialogType.RewardedCoinsButtonConfirmation;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        // Needs at least one configured reward, as an empty list throws here. Only the first entry
        // is shown.
        StoreContainer reward = GameSettings.Instance.GameScreenRewardedButtonSettings.Rewards[0];
        _reward.Icon.Art = Assets.Icon(GameSettingsService.Get.PlayerItemsMap[reward.Type].IconName, _reward.Icon.Size.X);
        _reward.Amount.Text = $"+{reward.Amount}";
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        // A reused instance would otherwise still call the listener of its previous showing, and
        // one confirmation would start the click twice.
        Confirm = null;
    }

    public override void OnDialogOpened()
    {
        // Runs only when the opening animation has ended with the dialog still open, so one closed
        // earlier is not reported as shown.
        base.OnDialogOpened();
        AnalyticsController.Instance.TrackGlobalTutorialStep("rewarded_tutor_dialog_show");
        AnalyticsController.Instance.TrackTutorialBi("show", "rewarded_tutor_video");
    }

    private void OnConfirm()
    {
        // Raised before the close, so the listeners are still there whenever the pool takes the
        // dialog back and clears them.
        Confirm?.Invoke();
        CloseDialog();
    }
}
