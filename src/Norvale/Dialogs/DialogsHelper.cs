using Norvale.Services.Localization;

namespace Norvale.Dialogs;

public static class DialogsHelper
{
    /// <summary>The standard toasts.</summary>
    public static class Notification
    {
        private const float HideDelay = 1.5f;

        /// <param name="key">Of its text.</param>
        public static void Show(string key) =>
            DialogsManager.Instance.ShowNotification(Extensions.Localization.Localization.Instance.Controller.Get(key), HideDelay);

        public static void NoAttempts() => Show("Info.NoAttempts");

        public static void NoInternetConnection() => Show("Info.NoInternetConnection");

        public static void ShowHintNotAllowed() => Show("GameScreen.HintNotAllowed");
    }
}
