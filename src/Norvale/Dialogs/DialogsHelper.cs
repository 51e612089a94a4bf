using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Services;
using Norvale.Services.Localization;
using Norvale.Services.Network;

namespace Norvale.Dialogs;

public static class DialogsHelper
{
    public static bool IsDialogShown(DialogType type) => DataServices.Local.GetBool(LocalPrefsKeys.DialogAlreadyShown(type));

    public static void SetDialogShown(DialogType type, bool value) => DataServices.Local.SetBool(LocalPrefsKeys.DialogAlreadyShown(type), value);

    /// <summary>False in the first session that asks; true in every later one.</summary>
    public static bool IsDialogShownAfterRestart(DialogType type)
    {
        string key = LocalPrefsKeys.LastSessionNumberTryToOpenDialog(type);
        int session = PlayerInventory.Instance.LocalPlayerData.Settings.SessionNumber;
        if (DataServices.Local.Has(key) && DataServices.Local.GetInt(key) < session)
        {
            return true;
        }
        DataServices.Local.SetInt(key, session);
        return false;
    }

    /// <summary>Whether there is a network. Without one, the player is told.</summary>
    public static bool CheckNetwork() => NetworkSystem.IsInternetAvailable || TellOffline();

    /// <summary>The same for what lies on the web, where no stand-in answers.</summary>
    public static bool CheckWeb() => NetworkSystem.InternetState != Reachability.None || TellOffline();

    private static bool TellOffline()
    {
        Notification.NoInternetConnection();
        return false;
    }

    /// <summary>The standard toasts.</summary>
    public static class Notification
    {
        /// <param name="key">The key of the text.</param>
        public static void Show(string key) =>
            DialogsManager.Instance.ShowNotification(Localization.Instance.Controller.Get(key), Theme.ToastTime);

        public static void NoAttempts() => Show(LocalizationKeys.InfoNoAttemptsKey);

        public static void LevelNotAvailable() => Show(LocalizationKeys.InfoLevelNotAvailableKey);

        public static void NoInternetConnection() => Show(LocalizationKeys.InfoNoInternetConnectionKey);

        public static void ShowHintNotAllowed() => Show("GameScreen.HintNotAllowed");
    }
}
