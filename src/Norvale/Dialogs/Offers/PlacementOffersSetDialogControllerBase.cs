using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>Shows a set of offers.</summary>
public abstract class PlacementOffersSetDialogControllerBase : BaseDialogController
{
    /// <param name="saleSet">What is for sale.</param>
    /// <param name="activatedFromPlacement">Empty when the player has asked for it.</param>
    /// <param name="placementOfferId">What the placement calls it.</param>
    public abstract void InitializeDialog(SaleOffersSet saleSet, string activatedFromPlacement, string placementOfferId);
}
