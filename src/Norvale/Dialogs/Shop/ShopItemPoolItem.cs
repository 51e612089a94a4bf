using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Audio;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>A bundle and its price.</summary>
public abstract class ShopItemPoolItem : ShopItemPoolItemBase, IRewardedCallback
{
    private PurchasesCallback _purchasesCallback = new();
    private BuyButton? _buyButton;
    private ShopItemType _shopItemType;

    public override void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback)
    {
        base.ReInit(storeBundleItem, shopItemType, purchasesCallback);
        (_shopItemType, _purchasesCallback) = (shopItemType, purchasesCallback);
        this.DestroyChildren();
        Node content = MakeContent((SaleOffer)storeBundleItem);
        Add(content);
        TakeSizeOf(content);
        UpdatePrices();
    }

    public override void UpdateLanguage() => ReInit(StoreBundleItem!, _shopItemType, _purchasesCallback);

    public override void UpdatePrices()
    {
        StoreDescriptionPayment? payment = StoreBundleItem?.DescriptionPayment;
        _buyButton?.UpdateView(payment?.CurrentPayment?.CurrentPrice ?? "", payment?.OldPayment?.CurrentPrice);
    }

    /// <summary>The last of its ads was watched.</summary>
    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        if (isSuccess)
        {
            PurchasesHelper.SuccessBuy(StoreBundleItem, _purchasesCallback, new SuccessBuyStatusesInfo(FromRewarded: true));
        }
    }

    /// <summary>Builds everything visible. It is rebuilt for each offer, so that nothing of the last one remains.</summary>
    protected abstract Node MakeContent(SaleOffer offer);

    /// <summary>The bundle is paid for with money, or with one or more ads.</summary>
    protected PushButton MakeBuyButton(PushButton button, Label? oldPriceLabel = null)
    {
        if (StoreBundleItem!.DescriptionPayment?.RewardedPayment is { RewardedCount: > 0 })
        {
            _buyButton = null;
            oldPriceLabel?.Active = false;
            ShopRewardedButton rewarded = new(StoreBundleItem, button.Size) { RewardedCallback = this };
            rewarded.CallAnalyticShowEvent();
            return rewarded;
        }
        _buyButton = new BuyButton(button, oldPriceLabel);
        button.Clicked += BuyOnClick;
        return button;
    }

    /// <summary>Each class adds what it knows about where the purchase began.</summary>
    protected virtual void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback)
    {
        product.PurchaseContextInfo.BiLocation ??= "main_shop";
        product.PurchaseContextInfo.Source ??= "shop_item";
        PurchasesHelper.BuyProductId(product, purchasesCallback, AudioActionType.BuyClick);
    }

    /// <summary>The element for where the offer is shown.</summary>
    protected ViewElement? Find(string inShop, string inDialog) => Find(_shopItemType == ShopItemType.ShopPanel ? inShop : inDialog);

    protected ViewElement? Find(string element) => (StoreBundleItem as SaleOffer)?.ViewElements.GetValueOrDefault(element);

    private void BuyOnClick() => BuyProduct(StoreBundleItem!, _purchasesCallback);
}
