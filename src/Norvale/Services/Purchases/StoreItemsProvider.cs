using Kiln;
using Norvale.Data;
using Norvale.Services.Network;
using Platform.Store;
using Quenmark.DataServices;

namespace Norvale.Services.Purchases;

/// <summary>Tells the store what the game sells, and keeps its prices for the next start.</summary>
public sealed class StoreItemsProvider(PurchasesController purchasesController, IPurchaseStore store, IStoreListener storeListener)
{
    private bool _hasNews;
    private bool _isInitializing;
    private bool _actualPricesReceived;
    private Dictionary<string, string>? _localizedPricesMap;

    private static IDataService Storage => DataServices.Local;

    private Dictionary<string, string> LocalizedPricesMap =>
        _localizedPricesMap ??= Storage.GetObject<Dictionary<string, string>>(LocalPrefsKeys.PurchaseControllerLocalizedPrices) ?? [];

    /// <summary>Asks the store only when there is something new, and not again in this run after it has failed.</summary>
    public void UpdateStoreItems()
    {
        Dictionary<string, StoreItem> items = purchasesController.StoreItems;
        int count = items.Count;
        PurchasesHelper.CheckContainsPaymentsElseAdds(items);
        _hasNews |= items.Count > count;
        if (!_hasNews || _isInitializing)
        {
            return;
        }
        if (!_actualPricesReceived)
        {
            foreach ((string id, StoreItem item) in items)
            {
                item.Price = LocalizedPricesMap.GetValueOrDefault(id, item.Price!);
            }
        }
        _isInitializing = true;
        Initialize().Forget();
    }

    public void OnStoreItemsUpdateCallback(IReadOnlyList<StoreProduct> products)
    {
        foreach (StoreProduct product in products.Where(static product => product.LocalizedPrice.Length > 0))
        {
            purchasesController.StoreItems.GetValueOrDefault(product.Id)?.Price = product.LocalizedPrice;
            LocalizedPricesMap[product.Id] = product.LocalizedPrice;
        }
        Storage.SetObject(LocalPrefsKeys.PurchaseControllerLocalizedPrices, LocalizedPricesMap);
        (_isInitializing, _actualPricesReceived) = (false, true);
        UpdateStoreItems(); // the settings may have brought something new while the store was starting
    }

    private async Task Initialize()
    {
        await Wait.Until(static () => NetworkSystem.IsInternetAvailable);
        _hasNews = false;
        store.Initialize([.. purchasesController.StoreItems.Select(static item => new StoreProduct(item.Key, item.Value.ProductType))], storeListener);
    }
}
