using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>The offers of a set one below the other, under their title. It stands in a dialog, or in the list of the shop.</summary>
public class PlacementOffersSetView : ShopItemPoolItemBase
{
    private const float FlightDelay = 0.5f;
    private const int MostIconsOfOneKind = 3, MostIconsOfEach = 2;

    private readonly List<OfferViewItem> _offerViews = [];
    private readonly Node _offersContainer;
    private readonly OffersSetHead? _head;
    private readonly Node _content;
    private Action<bool, Tween?>? _onOfferSuccessPurchaseAction;

    public PlacementOffersSetView() : this(new OffersSetHead(), new Column { Spacing = 32 })
    {
    }

    /// <param name="head">Null for an entry with a look of its own.</param>
    /// <param name="offersContainer">What shows the offers.</param>
    protected PlacementOffersSetView(OffersSetHead? head, Node offersContainer)
    {
        (_head, _offersContainer) = (head, offersContainer);
        Add(_content = head is null ? offersContainer : new Column { Spacing = 26, Children = { head, offersContainer } });
    }

    public override object GetKey() => ShopItem.OffersSet;

    /// <summary>Lets bought items fly to their counters, as part of what plays after a purchase.</summary>
    public static void FillSetAwardAnimation(Sequence awardAnimation, List<StoreContainer> containers, ShopItemPoolItemBase view)
    {
        bool oneItem = containers.DistinctBy(static container => container.Type).Count() == 1;
        view.FillAwardAnimation(awardAnimation, containers, oneItem, _ => (FlightDelay, oneItem ? MostIconsOfOneKind : MostIconsOfEach));
    }

    /// <param name="saleSet">What is for sale.</param>
    /// <param name="purchasesCallback">For every purchase.</param>
    /// <param name="onOfferSuccessPurchase">Told whether the offer can be bought again, and the reward animation.</param>
    /// <param name="activatedFromPlacement">Empty when no placement has opened it.</param>
    /// <param name="placementOfferId">What the placement calls it.</param>
    public virtual void Initialize(
        SaleOffersSet saleSet,
        PurchasesCallback purchasesCallback,
        Action<bool, Tween?>? onOfferSuccessPurchase,
        string activatedFromPlacement,
        string placementOfferId)
    {
        PurchasesController.Instance.UpdateStoreItems();
        PurchasesController.Instance.OnPricesChanged += UpdatePrices;
        _onOfferSuccessPurchaseAction = onOfferSuccessPurchase;
        CreateOffers(saleSet, purchasesCallback, activatedFromPlacement, placementOfferId);
        SetTitleText(saleSet);
        _head?.Show(saleSet);
        TakeSizeOf(_content);
    }

    public override void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback)
    {
        base.ReInit(storeBundleItem, shopItemType, purchasesCallback);
        Initialize((SaleOffersSet)storeBundleItem, purchasesCallback, null, "", "");
    }

    public virtual void SetTitleText(SaleOffersSet saleSet) =>
        _head?.Title.Text = saleSet.OffersTitle.TitleText.GetCurrentLanguageText(canReturnDefault: true);

    protected virtual void CreateOffers(
        SaleOffersSet saleSet, PurchasesCallback purchasesCallback, string activatedFromPlacement, string placementOfferId)
    {
        foreach (SaleOffer offer in saleSet.Offers.Where(static offer => offer.BuyCount == 0 || offer.BuyCountAvailable != 0))
        {
            if (ShopPool.Instance.GetFilled<OfferViewItem>(offer, offer.ViewEnumType, _offersContainer, view => Fill(view, offer)) is { } entry)
            {
                entry.OnAfterAwardingCallback += OnOfferSuccessPurchase;
                _offerViews.Add(entry);
            }
        }

        void Fill(OfferViewItem view, SaleOffer offer)
        {
            view.Initialize(saleSet, activatedFromPlacement, placementOfferId);
            view.ReInit(offer, ShopItemType.ShopDialog, saleSet.Containers.Count > 0 ? purchasesCallback : purchasesCallback with
            {
                // The set holds nothing itself, so what flies is what was bought.
                FillAnimationCallback = awardAnimation => FillSetAwardAnimation(awardAnimation, offer.Containers, view),
            });
        }
    }

    public override void UpdateLanguage()
    {
        if (StoreBundleItem is SaleOffersSet set)
        {
            SetTitleText(set);
        }
    }

    public override void UpdatePrices() => _offerViews.ForEach(static view => view.UpdatePrices());

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        foreach (OfferViewItem view in _offerViews)
        {
            view.OnAfterAwardingCallback -= OnOfferSuccessPurchase;
            ShopPool.Instance.ReleasePoolItem(view);
        }
        _offerViews.Clear();
        if (!PurchasesController.IsNull)
        {
            PurchasesController.Instance.OnPricesChanged -= UpdatePrices;
        }
    }

    protected void OnOfferSuccessPurchase(bool canBuyAgain, Tween? rewardAnimation)
    {
        _head?.StopTimer();
        _onOfferSuccessPurchaseAction?.Invoke(canBuyAgain, rewardAnimation);
    }
}
