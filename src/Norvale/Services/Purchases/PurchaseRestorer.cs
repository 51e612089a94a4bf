/*
 * Asks the device's store to restore earlier purchases, once the network, the readiness of the
 * store and the platform have been checked in that order. The request then runs behind a waiting
 * dialog and ends with a notification and log entries. It gets back only a flag and an error text,
 * so no items are granted here.
 */
using Kiln;
using Norvale.Dialogs;
using Platform.Store;

namespace Norvale.Services.Purchases;

/// <summary>Brings back what the player has bought for good on another device.</summary>
public sealed class PurchaseRestorer(IStore store, IPurchaseStore deviceStore)
{
    private const float AnswerTime = 1.5f;

    /// <summary>Other stores tell of it by themselves, and cannot be asked.</summary>
    public bool IsSupported { get; init; } = OperatingSystem.IsMacOS() || OperatingSystem.IsIOS();

    public void RestorePurchases()
    {
        if (!DialogsHelper.CheckNetwork())
        {
            return;
        }
        if (!store.IsInitialized)
        {
            Host.Current.Log.Write(" If Purchasing has not yet been set up ...");
        }
        else if (!IsSupported)
        {
            Host.Current.Log.Write($"RestorePurchases FAIL. Not supported on this platform. Current = {Environment.OSVersion.Platform}", LogKind.Error);
        }
        else
        {
            // Not awaited, so the caller gets control back while the store is still working.
            Restore().Forget();
        }
    }

    private async Task Restore()
    {
        Host.Current.Log.Write("RestorePurchases started ...");
        DialogsManager.Instance.ShowWaitingDialog("", showBackground: true, showIcon: true, showLoadingText: true);
        bool isRestored;
        string error;
        try
        {
            (isRestored, error) = await deviceStore.RestorePurchases();
        }
        finally
        {
            // Runs also when the store throws, or the waiting dialog would stay open; the
            // notification below is then skipped.
            DialogsManager.Instance.HideWaitingDialog("");
        }
        DialogsManager.Instance.ShowNotification(Extensions.Localization.Localization.Instance.Controller.Get("Notification.Purchase.Restore.Complete"), AnswerTime);
        Host.Current.Log.Write($"RestorePurchases continuing: {isRestored}. If no further messages, no purchases available to restore.");
        if (error.Length > 0)
        {
            Host.Current.Log.Write($"RestorePurchases FAIL: {error}", LogKind.Error);
        }
    }
}
