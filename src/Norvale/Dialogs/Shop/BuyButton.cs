using Kiln;
using Norvale.Looks;
using Norvale.Services.Network;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>A buy button with its price. It looks disabled until the store is ready, but a press still asks the store.</summary>
public sealed class BuyButton(PushButton button, Label? oldPriceLabel = null)
{
    public PushButton Button => button;

    public void UpdateView(string currentPrice, string? oldPrice)
    {
        button.LooksOff = NetworkSystem.IsInternetAvailable && !PurchasesController.Instance.IsInitialized;
        button.Caption!.Text = currentPrice;
        if (oldPriceLabel is not null)
        {
            (oldPriceLabel.Text, oldPriceLabel.Active) = (oldPrice ?? "", !string.IsNullOrEmpty(oldPrice));
        }
    }
}
