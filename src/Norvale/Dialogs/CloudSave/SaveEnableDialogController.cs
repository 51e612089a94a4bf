/*
 * Links the player's account and pays coins if the gift flag is not yet set. Initialize has to run
 * before ShowDialog, which puts the reward on the label and hides the coin cell once the gift has
 * been received. Confirm then signs in behind a spinner, waits a limited time for the save to
 * sync, closes the card and leaves the payment to GiveReward.
 */
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Analytics;
using Norvale.Services.Firestore;
using Norvale.Services.Localization;
using Norvale.Services.Saves;

namespace Norvale.Dialogs;

/// <summary>Invites the player to link an account, for a gift the first time.</summary>
public sealed class SaveEnableDialogController : CardDialogController
{
    private const string LinkAccountKey = "account_link_key";
    private const float SpinnerTime = 1, LongestSync = 20;

    private readonly RewardCell _coinContainer = RewardCell.Tall("coin", "");
    private int _reward;
    private string _placement = "";
    /// <summary>
    /// True while Confirm waits; it stops a second press from starting another sign-in and makes
    /// CloseDialog do nothing.
    /// </summary>
    private bool _inProgress;

    public SaveEnableDialogController()
    {
        PushButton confirm = Buttons.Main("").Saying(LocalizationKeys.DialogSaveEnableConfirmKey);
        confirm.Clicked += () => Confirm().Forget();
        Card = new DialogCard
        {
            CloseButton = Buttons.Close(),
            Children = { new Label(Texts.Body).Saying(LocalizationKeys.DialogSaveEnableDescriptionKey), _coinContainer, confirm },
        };
        Card.Title.Saying(LocalizationKeys.DialogSaveEnableTitleKey);
    }

    private static CloudPlayerData PlayerData => PlayerInventory.Instance.CloudPlayerData;

    public override object GetKey() => DialogType.SaveEnable;

    public void Initialize(int coinsCount, string placement) => (_reward, _placement) = (coinsCount, placement);

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        _coinContainer.Amount.Text = $"+{_reward}";
        _coinContainer.Active = !PlayerData.Flags.IsAccountLinkGiftReceived;
        base.ShowDialog(onShowComplete);
    }

    /// <summary>Not while the player is signing in.</summary>
    public override void CloseDialog(bool withAnimation)
    {
        if (!_inProgress)
        {
            base.CloseDialog(withAnimation);
        }
    }

    private async Task Confirm()
    {
        if (_inProgress)
        {
            return;
        }
        if (!DialogsHelper.CheckNetwork())
        {
            return;
        }
        _inProgress = true;
        DialogsManager.Instance.ShowWaitingDialog(LinkAccountKey, showBackground: true, showIcon: true, showLoadingText: true);
        bool isLinked = false, isSynced = false;
        // The cloud copy knows whether another device has had the gift.
        TaskCompletionSource<bool> sync = new();
        // Subscribed before SignIn, because a sync that ends during the sign-in would otherwise go
        // unheard and the wait below would run to its limit.
        SaveManager.Instance.OnSyncComplete += OnSaveSync;
        try
        {
            await Wait.Seconds(SpinnerTime);
            isLinked = await FirestoreManager.Instance.SignIn() && FirestoreManager.Instance.IsAccountLinked;
            // A sync that reports true after 3 seconds gives true; one that reports false, or 20
            // seconds without a report, gives false. Without a link there is no wait.
            isSynced = isLinked && await Task.WhenAny(sync.Task, Wait.RealSeconds(LongestSync)) == sync.Task && await sync.Task;
        }
        finally
        {
            SaveManager.Instance.OnSyncComplete -= OnSaveSync;
            // Has to be cleared before the CloseDialog call below, which the override would
            // otherwise ignore; in the finally block it is cleared after an exception too.
            _inProgress = false;
            DialogsManager.Instance.HideWaitingDialog(LinkAccountKey);
            DialogsHelper.Notification.Show(
                isLinked ? LocalizationKeys.NotificationSaveEnableSuccessMessageKey : LocalizationKeys.NotificationSaveEnableErrorMessageKey);
        }
        if (isLinked)
        {
            AnalyticsHelper.Firestore.TrackFirestoreSingIn(FirestoreManager.Instance.AuthController!.GetUserId, _placement);
            CloseDialog();
            // Linked but not synced means no coins, and the gift flag stays as it was.
            if (isSynced)
            {
                GiveReward();
            }
        }

        // TrySetResult keeps the first report and ignores later ones, where SetResult would throw.
        void OnSaveSync(bool isSuccess) => sync.TrySetResult(isSuccess);
    }

    private void GiveReward()
    {
        // Read again after the sync, which may have brought in a flag already set on another
        // device.
        if (!PlayerData.Flags.IsAccountLinkGiftReceived)
        {
            PlayerData.Coins.AddCoinsSilence(_reward);
            PlayerData.Flags.IsAccountLinkGiftReceived = true;
            CollectItemsVfxManager.Instance.Show(PlayerItem.Coins, _coinContainer.WorldCenter, _reward, oneItem: false);
        }
    }
}
