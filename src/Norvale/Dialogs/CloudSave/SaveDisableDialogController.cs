/*
 * Builds a card with two buttons: one only closes it, the other runs Confirm, which signs out
 * through FirestoreManager and reports a success by toast and analytics.
 */
using Kiln;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Firestore;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Asks before the player signs out of the cloud.</summary>
public sealed class SaveDisableDialogController : CardDialogController
{
    public SaveDisableDialogController()
    {
        PushButton confirm = Buttons.Refusal("").Saying(LocalizationKeys.DialogSaveDisableConfirmKey);
        PushButton stay = Buttons.Wide("").Saying(LocalizationKeys.DialogSaveDisableCloseKey);
        confirm.Clicked += () => Confirm().Forget();
        stay.Clicked += CloseDialog;
        Card = new DialogCard
        {
            Children = { new Label(Texts.Body).Saying(LocalizationKeys.DialogSaveDisableDescriptionKey), Buttons.Pair(confirm, stay) },
        };
        Card.Title.Saying(LocalizationKeys.DialogSaveDisableTitleKey);
    }

    public override object GetKey() => DialogType.SaveDisable;

    private async Task Confirm()
    {
        // CheckNetwork has already shown the offline toast when it returns false, so the card
        // stays open and the player can try again.
        if (!DialogsHelper.CheckNetwork())
        {
            return;
        }
        if (await FirestoreManager.Instance.SignOut())
        {
            DialogsHelper.Notification.Show(LocalizationKeys.NotificationSaveDisableSuccessMessageKey);
            AnalyticsHelper.Firestore.TrackFirestoreSingOut("profile");
        }
        // Reached after a refused sign-out too: false from SignOut skips the toast and the
        // tracking, but the card still closes.
        CloseDialog();
    }
}
