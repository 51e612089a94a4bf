using System.Text.Json;
using Kiln;

namespace Platform.Store;

/// <summary>
/// Stands in for a store. It sells for nothing and says so, has no prices of its own, and keeps each purchase until the game
/// has handed over what was bought, also after the game was closed in between.
/// </summary>
public sealed class LocalPurchaseStore(IStoreScreen screen) : IPurchaseStore
{
    private const string UnfinishedKey = "LocalStore.UnfinishedPurchases", SoldForGoodKey = "LocalStore.SoldForGood";

    private IStoreListener? _listener;

    /// <summary>Set it to see what happens without a store.</summary>
    public StoreFailureReason? Failure { get; set; }

    private static List<StorePurchase> Unfinished
    {
        get => Read(UnfinishedKey);
        set => Write(UnfinishedKey, value);
    }

    public void Initialize(IReadOnlyCollection<StoreProduct> products, IStoreListener listener) => Start([.. products], listener).Forget();

    public void InitiatePurchase(StoreProduct product) => Sell(product).Forget();

    public void ConfirmPendingPurchase(StorePurchase purchase) =>
        Unfinished = Unfinished.FindAll(other => other.TransactionId != purchase.TransactionId);

    public async Task<(bool IsRestored, string Error)> RestorePurchases()
    {
        await Wait.Frame();
        if (Failure is { } reason)
        {
            return (false, reason.ToString());
        }
        Read(SoldForGoodKey).ForEach(HandOver);
        return (true, "");
    }

    private static List<StorePurchase> Read(string key) =>
        JsonSerializer.Deserialize<List<StorePurchase>>(Host.Current.Preferences.GetText(key, "[]"))!;

    private static void Write(string key, List<StorePurchase> purchases)
    {
        Host.Current.Preferences.SetText(key, JsonSerializer.Serialize(purchases));
        Host.Current.Preferences.Save();
    }

    /// <summary>In the form of a real store's receipt, in which the order has a number.</summary>
    private static string WriteReceipt(string orderId) =>
        JsonSerializer.Serialize(new { Payload = JsonSerializer.Serialize(new { json = JsonSerializer.Serialize(new { orderId }) }) });

    private static string MakeTransactionId() => $"local-{Host.Current.Clock.UtcNow.Ticks:x}-{Host.Current.Random.Next():x}";

    private async Task Start(StoreProduct[] products, IStoreListener listener)
    {
        await Wait.Frame();
        if (Failure is { } reason)
        {
            listener.OnInitializeFailed(reason);
            return;
        }
        bool isFirst = _listener is null;
        _listener = listener;
        listener.OnInitialized(products);
        if (isFirst)
        {
            Unfinished.ForEach(HandOver);
        }
    }

    private async Task Sell(StoreProduct product)
    {
        await Wait.Frame();
        if (await screen.Ask(product) is { } refusal)
        {
            _listener!.OnPurchaseFailed(product, refusal);
            return;
        }
        string id = MakeTransactionId();
        StorePurchase purchase = new(product.Id, product.Price, product.Currency, WriteReceipt(id)) { Type = product.Type, TransactionId = id };
        Unfinished = [.. Unfinished, purchase];
        if (purchase.Type == ProductType.NonConsumable)
        {
            Write(SoldForGoodKey, [.. Read(SoldForGoodKey), purchase]);
        }
        HandOver(purchase);
    }

    private void HandOver(StorePurchase purchase)
    {
        if (_listener!.ProcessPurchase(purchase) == PurchaseProcessingResult.Complete)
        {
            ConfirmPendingPurchase(purchase);
        }
    }
}
