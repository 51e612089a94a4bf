namespace Norvale.Services.Purchases;

/// <summary>Sells the bundles of the game.</summary>
public interface IStore
{
    event Action? OnPurchasesBuyStarted;

    /// <summary>Whether something was bought.</summary>
    event Action<bool>? OnPurchasesBuyFinished;

    event Action? OnPricesChanged;

    bool IsInitialized { get; }

    bool PurchaseIsActive { get; }

    PurchaseUnderWay? PurchaseUnderWay { get; }

    PurchaseItemsStatusProvider? PurchaseItemsStatusProvider { get; }

    /// <summary>Tells the store what the game sells now.</summary>
    void UpdateStoreItems();

    /// <summary>Refused while another purchase is under way.</summary>
    void BuyProductId(PurchaseUnderWay purchase);

    void RestorePurchases();
}
