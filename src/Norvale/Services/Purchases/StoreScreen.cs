using Platform.Store;

namespace Norvale.Services.Purchases;

/// <summary>Asks the player in the game's own look, where a real store would show its own panel.</summary>
public sealed class StoreScreen : IStoreScreen
{
    public async Task<PurchaseFailureReason?> Ask(StoreProduct product)
    {
        // Several bundles may share a product, so the product does not tell what is being bought.
        if (PurchasesController.Instance.PurchaseUnderWay?.Bundle is not { } bundle)
        {
            return PurchaseFailureReason.ProductUnavailable;
        }
        PurchaseCard card = new(bundle);
        card.Open();
        bool isAgreed = await card.Done;
        card.Leave();
        return isAgreed ? null : PurchaseFailureReason.UserCancelled;
    }
}
