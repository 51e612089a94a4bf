using Kiln;
using Norvale.Dialogs;

namespace Norvale.Services.Purchases;

/// <summary>Only stores of other systems can be asked for earlier purchases. This one tells of unfinished ones by itself.</summary>
public sealed class PurchaseRestorer(IStore store)
{
    public void RestorePurchases()
    {
        if (DialogsHelper.CheckNetwork())
        {
            Host.Current.Log.Write(
                store.IsInitialized
                    ? $"RestorePurchases FAIL. Not supported on this platform. Current = {Environment.OSVersion.Platform}"
                    : " If Purchasing has not yet been set up ...",
                store.IsInitialized ? LogKind.Error : LogKind.Info);
        }
    }
}
