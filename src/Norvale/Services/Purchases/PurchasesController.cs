using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Services.Purchases;

/// <summary>The purchase store, as everybody else knows it. Until it is there nothing is sold, and nobody has to wait.</summary>
public sealed class PurchasesController : BaseSystem<PurchasesController>, IStore
{
    private static readonly HostLocal<bool> Purchased = new();

    private IStore? _store;
    private List<string>? _cachedTransactions;
    private bool _isAskedForItems;

    public event Action? OnPurchasesBuyStarted;

    public event Action<bool>? OnPurchasesBuyFinished;

    public event Action? OnPricesChanged;

    /// <summary>Something was bought since the shop was last opened.</summary>
    public static bool IsPurchased
    {
        get => Purchased.Value;
        set => Purchased.Value = value;
    }

    /// <summary>What the store sells, by product id.</summary>
    public Dictionary<string, StoreItem> StoreItems { get; } = [];

    public bool IsInitialized => _store?.IsInitialized == true;

    public bool PurchaseIsActive => _store?.PurchaseIsActive == true;

    public PurchaseUnderWay? PurchaseUnderWay => _store?.PurchaseUnderWay;

    public PurchaseItemsStatusProvider? PurchaseItemsStatusProvider => _store?.PurchaseItemsStatusProvider;

    public override async Task Setup()
    {
        await base.Setup();
        Activate().Forget();
    }

    /// <summary>Before the store is there, it is remembered: the first screen may be faster.</summary>
    public void UpdateStoreItems()
    {
        _isAskedForItems = true;
        _store?.UpdateStoreItems();
    }

    public void BuyProductId(PurchaseUnderWay purchase) => _store?.BuyProductId(purchase);

    public void RestorePurchases() => _store?.RestorePurchases();

    public List<string> GetCompletedNonConsumableTransactionsId() => PurchaseItemsStatusProvider?.GetCompletedNonConsumableTransactionsId() ?? [];

    /// <summary>Adds those of a cloud save to what this device knows.</summary>
    public void SetCompletedNonConsumableTransactionsId(List<string>? transactions)
    {
        if (PurchaseItemsStatusProvider is not { } provider)
        {
            _cachedTransactions = transactions;
        }
        else if (transactions is not null)
        {
            provider.SetCompletedNonConsumableTransactionsId([.. provider.GetCompletedNonConsumableTransactionsId().Union(transactions)]);
        }
    }

    private async Task Activate()
    {
        await new KilnServicesManager(OutsideServices.Current.OnlineServices).Setup();
        _store = new KilnIAPStore(this);
        await Wait.Frame();
        _store.OnPurchasesBuyStarted += () => OnPurchasesBuyStarted?.Invoke();
        _store.OnPurchasesBuyFinished += isSuccess => OnPurchasesBuyFinished?.Invoke(isSuccess);
        _store.OnPricesChanged += () => OnPricesChanged?.Invoke();
        SetCompletedNonConsumableTransactionsId(_cachedTransactions);
        _cachedTransactions = null;
        if (_isAskedForItems)
        {
            _store.UpdateStoreItems();
        }
    }
}
