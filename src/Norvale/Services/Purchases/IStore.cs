using Norvale.RemoteConfig;

namespace Norvale.Services.Purchases;

/// <summary>Sells the bundles of the game.</summary>
public interface IStore
{
    event Action? OnPurchasesBuyStarted;

    /// <summary>Whether something was bought.</summary>
    event Action<bool>? OnPurchasesBuyFinished;

    event Action? OnPricesChanged;

    bool IsInitialized { get; }

    /// <summary>The player is buying something.</summary>
    bool PurchaseIsActive { get; }

    PurchaseItemsStatusProvider? PurchaseItemsStatusProvider { get; }

    /// <summary>Tells the store what the game sells now.</summary>
    void UpdateStoreItems();

    void BuyProductId(StoreBundleItem storeBundleItem, PurchasesCallback? purchasesCallback);

    void RestorePurchases();
}
