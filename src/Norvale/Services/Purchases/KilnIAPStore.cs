/*
 * Carries a purchase from the request to the award. BuyProductId puts it in PurchaseUnderWay,
 * notes its bundle as begun and calls the device's store; the answer arrives through
 * ProcessPurchase or OnPurchaseFailed, which free the slot if it concerns that purchase. The slot
 * holds one purchase at a time, and the store is not asked before OnInitialized has delivered the
 * products. A delivery without a begun bundle counts as restored. One that could not be processed
 * stays pending until ConfirmPendingPurchaseProduct succeeds with it.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Platform.Store;
using Quenmark.BiAnalytics;

namespace Norvale.Services.Purchases;

/// <summary>Turns the wish to buy a bundle into a purchase at the device's store, and its answer into what was bought.</summary>
public sealed class KilnIAPStore : IStore, IStoreListener
{
    /// <summary>
    /// Removed from product ids for analytics: "com.quenmark.norvale.hints" becomes "hints".
    /// </summary>
    public const string ProductPrefix = "com.quenmark.norvale.";

    private const string Unknown = "unknown";

    private readonly IPurchaseStore _store = OutsideServices.Current.Store;
    private readonly PendingPurchasesPusher _pendingPurchasesPusher;
    /// <summary>
    /// Bundles sent to the store and not yet answered. Finding one here tells a new purchase from a
    /// restored one.
    /// </summary>
    private readonly PurchaseInProgressCollector _purchaseInProgressCollector = new();
    private readonly StoreItemsProvider _storeItemsProvider;
    private readonly PurchaseRestorer _purchaseRestorer;
    /// <summary>
    /// Null until OnInitialized; an empty list of products still counts as initialized.
    /// </summary>
    private Dictionary<string, StoreProduct>? _products;

    public KilnIAPStore(PurchasesController purchasesController)
    {
        _pendingPurchasesPusher = new PendingPurchasesPusher(ConfirmPendingPurchaseProduct);
        _storeItemsProvider = new StoreItemsProvider(purchasesController, _store, this);
        _purchaseRestorer = new PurchaseRestorer(this, _store);
    }

    public event Action? OnPurchasesBuyStarted;

    public event Action<bool>? OnPurchasesBuyFinished;

    public event Action? OnPricesChanged;

    public bool IsInitialized => _products is not null;

    public bool PurchaseIsActive => PurchaseUnderWay is not null;

    public PurchaseUnderWay? PurchaseUnderWay { get; private set; }

    public PurchaseItemsStatusProvider PurchaseItemsStatusProvider { get; } = new();

    public void UpdateStoreItems() => _storeItemsProvider.UpdateStoreItems();

    public void BuyProductId(PurchaseUnderWay purchase)
    {
        if (PurchaseIsActive)
        {
            // Only the newcomer is told no. The purchase under way keeps its slot, and no event is
            // raised.
            purchase.Callback?.BeforeAwardingCallback?.Invoke(false);
            return;
        }
        // Set before the checks, because EndWithoutPurchase takes the callback from here.
        PurchaseUnderWay = purchase;
        string id = purchase.ProductId;
        AnalyticsHelper.Shop.TrackStartIapEvent(WithoutPrefix(id));
        if (id.Length == 0 || _products is null)
        {
            // Ends before OnPurchasesBuyStarted, so neither event is raised and only the callback
            // hears of it.
            EndWithoutPurchase();
            return;
        }
        OnPurchasesBuyStarted?.Invoke();
        // A missing product and an unavailable one are refused alike. The start was announced
        // already, so Refuse announces the end too.
        if (_products.GetValueOrDefault(id) is not { IsAvailable: true } product)
        {
            Refuse("BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
            return;
        }
        try
        {
            Start(purchase.Bundle, product);
        }
        catch (Exception failure)
        {
            // Start may have shown the dialog before it failed, and no answer from the store may
            // come to hide it.
            DialogsManager.Instance.HideWaitingDialog(id);
            Refuse($"BuyProductID: FAIL. Exception during purchase. {failure}");
        }
    }

    public void RestorePurchases() => _purchaseRestorer.RestorePurchases();

    public void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        // Replaces the earlier products as a whole; two with the same id would make ToDictionary
        // throw.
        _products = products.ToDictionary(static product => product.Id);
        _storeItemsProvider.OnStoreItemsUpdateCallback(products);
        OnPricesChanged?.Invoke();
    }

    public void OnInitializeFailed(StoreFailureReason reason)
    {
        AnalyticsController.Instance.TrackIAPInitializationFailed(reason.ToString());
        // The products stay as they were, so IsInitialized remains true after an earlier success.
        PurchaseUnderWay = null;
    }

    public PurchaseProcessingResult ProcessPurchase(StorePurchase purchase)
    {
        // An older purchase may arrive while another one is under way.
        PurchaseUnderWay? answered = PurchaseUnderWay?.ProductId == purchase.ProductId ? PurchaseUnderWay : null;
        DialogsManager.Instance.HideWaitingDialog(purchase.ProductId);
        bool isNonConsumable = purchase.Type == ProductType.NonConsumable;
        bool alreadyBought = PurchaseItemsStatusProvider.IsItemAlreadyBought(purchase, isNonConsumable);
        StoreBundleItem? begun = _purchaseInProgressCollector.GetAndRemoveStoreBundleItemFromPurchaseInProgressList(purchase.ProductId);
        // Without a begun bundle, one is looked up by product id and the purchase is marked as
        // restored. The callback is passed on only if this answers the purchase under way.
        bool isProcessed = PurchasesHelper.SuccessBuy(
            begun ?? PurchasesHelper.FindBundle(purchase.ProductId),
            answered?.Callback,
            new SuccessBuyStatusesInfo(alreadyBought, isNonConsumable, Restored: begun is null));
        Guard.Raise(OnPurchasesBuyFinished, true);
        if (answered is not null)
        {
            // Cleared before the pending purchases are handled, since
            // ConfirmPendingPurchaseProduct does nothing while a purchase is active.
            PurchaseUnderWay = null;
        }
        _pendingPurchasesPusher.ProcessPendingPurchaseProductsList(isProcessed, purchase);
        if (begun is not null)
        {
            // The player has it: no failure may make the store deliver it again.
            Guard.Run((begun, purchase), static bought => Report(bought.begun, bought.purchase));
        }
        // Pending tells the store to keep the purchase, so it can be tried again.
        return isProcessed ? PurchaseProcessingResult.Complete : PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(StoreProduct? product, PurchaseFailureReason reason)
    {
        DialogsManager.Instance.HideWaitingDialog(product?.Id ?? "");
        OnPurchasesBuyFinished?.Invoke(false);
        if (product is null || product.Id == PurchaseUnderWay?.ProductId)
        {
            EndWithoutPurchase(); // a late answer about another product ends nothing
        }
        // Removed from the list, so that a later delivery is not matched to this failed attempt.
        StoreBundleItem? bundle = product is null
            ? null
            : _purchaseInProgressCollector.GetAndRemoveStoreBundleItemFromPurchaseInProgressList(product.Id);
        // Only a bundle bought from an offer with a named place is reported as a lost sale.
        if (bundle is { PurchaseContextInfo: { IsFromOffer: true, SaleOfferPlace: { Length: > 0 } place } })
        {
            AnalyticsController.Instance.TrackSaleOfferDialogBuy(bundle.Id ?? "", false, place);
        }
        AnalyticsController.Instance.TrackIAPPurchaseFailed(bundle?.Id ?? Unknown, reason.ToString());
        AnalyticsController.Instance.BiProvider?.BiEvents?.SendIapPurchaseFailed(
            product is null ? Unknown : WithoutPrefix(product.Id),
            string.IsNullOrEmpty(product?.Currency) ? Unknown : product.Currency,
            (double)(product?.Price ?? 0),
            PriceOf(bundle),
            0,
            bundle?.PurchaseContextInfo.BiLocation ?? Unknown,
            reason.ToString());
    }

    /// <summary>What analytics call a product.</summary>
    public static string WithoutPrefix(string productId) => productId.Replace(ProductPrefix, "", StringComparison.Ordinal);

    /// <summary>
    /// Zero when the bundle or its payment details are missing.
    /// </summary>
    private static double PriceOf(StoreBundleItem? bundle) => bundle?.DescriptionPayment?.CurrentPayment?.TryParseToDouble() ?? 0;

    /// <summary>Only what was begun here: a purchase that comes back was reported when it was made.</summary>
    private static void Report(StoreBundleItem bundle, StorePurchase purchase)
    {
        PurchaseCompleteScheduledEventsAnalyst analyst = AnalyticsController.Instance.PurchaseCompleteScheduledEventsAnalyst;
        // The custom event is requested only for a product that PurchasesHelper knows; the other
        // two are requested every time.
        analyst.RegisterScheduledPurchaseCompleteEventsInfo(new ScheduledCompletePurchaseEventsInfo(bundle, purchase)
        {
            EventsToSend =
            {
                BiIapPurchaseCompletedEvent = true,
                AnalyticsCustomTrackIAPEvent = PurchasesHelper.IsProductExists(purchase.ProductId),
                AnalyticsDefaultTrackIAPEvent = true,
            },
        });
        analyst.RegisterConfirmedPurchase(BiEvents.ParseReceipt(purchase.Receipt));
    }

    /// <summary>The store forgets what is confirmed, so the player gets it first. Until a bundle explains it, it stays pending.</summary>
    private void ConfirmPendingPurchaseProduct(StorePurchase purchase)
    {
        // The order matters: ProcessPurchase awards the bundle, so it may run only after the two
        // checks before it have passed.
        if (!PurchaseIsActive
            && PurchasesHelper.IsProductExists(purchase.ProductId)
            && ProcessPurchase(purchase) == PurchaseProcessingResult.Complete)
        {
            _store.ConfirmPendingPurchase(purchase);
        }
    }

    private void Start(StoreBundleItem bundle, StoreProduct product)
    {
        // Written into the bundle itself, so OnPurchaseFailed reports the same location later.
        bundle.PurchaseContextInfo.BiLocation ??= Unknown;
        AnalyticsController.Instance.BiProvider?.BiEvents?.SendIapStarted(
            WithoutPrefix(product.Id), product.Currency, (double)product.Price, PriceOf(bundle), 0, bundle.PurchaseContextInfo.BiLocation);
        // Noted before the store is called, because an answer may come during that call, and
        // ProcessPurchase would then take the purchase for a restored one.
        _purchaseInProgressCollector.AddStoreBundleItemToPurchaseInProgressList(bundle);
        DialogsManager.Instance.ShowWaitingDialog(product.Id, showBackground: false, showIcon: false, showLoadingText: false);
        _store.InitiatePurchase(product);
    }

    private void Refuse(string reason)
    {
        // Raised while the slot is still taken, so its handlers see PurchaseIsActive as true.
        OnPurchasesBuyFinished?.Invoke(false);
        EndWithoutPurchase();
        Host.Current.Log.Write(reason, LogKind.Error);
    }

    private void EndWithoutPurchase()
    {
        // Kept aside so the slot is free before the callback runs; a purchase begun from inside
        // the callback is then not refused.
        PurchasesCallback? callback = PurchaseUnderWay?.Callback;
        PurchaseUnderWay = null;
        callback?.BeforeAwardingCallback?.Invoke(false);
    }
}
