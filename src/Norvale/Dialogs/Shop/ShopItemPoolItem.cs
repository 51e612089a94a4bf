/*
 * Shows one SaleOffer and sells it for money or for ads. ReInit stores the bundle, rebuilds the
 * children through MakeContent and then writes the prices; MakeRow and MakeBuyButton help
 * subclasses build the content and choose the way of paying. A press on a money price runs
 * BuyOnClick, then BuyProduct, then PurchasesHelper, while watched ads end in RewardCallback,
 * which completes the purchase without BuyProduct. Looks come from the offer's view elements,
 * under one name in the shop's list and another in an offer's dialog.
 */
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
    /// <summary>
    /// Null while the bundle is paid for with ads, so UpdatePrices then has nothing to write to.
    /// </summary>
    private BuyButton? _buyButton;
    private ShopItemType _shopItemType;

    public override void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback)
    {
        // The bundle, the place and the callbacks are stored before MakeContent runs, because the
        // helpers it calls read them from the fields.
        base.ReInit(storeBundleItem, shopItemType, purchasesCallback);
        (_shopItemType, _purchasesCallback) = (shopItemType, purchasesCallback);
        this.DestroyChildren();
        // The bundle must be a SaleOffer, or the cast throws.
        Node content = MakeContent((SaleOffer)storeBundleItem);
        Add(content);
        TakeSizeOf(content);
        // Comes last, since the button that receives the prices is made within MakeContent.
        UpdatePrices();
    }

    /// <summary>
    /// Texts are read while the content is built, so a new language means building it again from
    /// the stored arguments.
    /// </summary>
    public override void UpdateLanguage() => ReInit(StoreBundleItem!, _shopItemType, _purchasesCallback);

    public override void UpdatePrices()
    {
        StoreDescriptionPayment? payment = StoreBundleItem?.DescriptionPayment;
        // A missing payment gives an empty price, and a missing old price hides its label.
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
        // One ad or more puts a ShopRewardedButton of the same size in place of the given button,
        // which then gets no click handler. With a count of zero, or no rewarded payment, the
        // given button is used and sells for money.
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

    /// <summary>A ticket with its price, and everything on it that the offer configures.</summary>
    protected ShopRow MakeRow(string icon, string title, string caption)
    {
        // The label is made only for a bundle that has an old price and is not paid for with ads,
        // the same condition that MakeBuyButton checks. It stays empty until UpdatePrices.
        OldPrice? oldPrice = StoreBundleItem!.DescriptionPayment is { OldPayment: not null, RewardedPayment: not { RewardedCount: > 0 } } ? new OldPrice("") : null;
        PushButton price = MakeBuyButton(Buttons.Price(""), oldPrice);
        ShopRow row = new(icon, title, caption, price, oldPrice) { Sticker = MakeSticker(isLarge: false) };
        DressPrice(price, oldPrice);
        row.Art = FindArt(ViewElementKeys.ShopBackground, ViewElementKeys.DialogBackground) ?? row.Art;
        LayBehind(row.Stub, FindArt(ViewElementKeys.ShopAdditionalBackground, ViewElementKeys.DialogAdditionalBackground));
        return row;
    }

    protected void DressPrice(PushButton price, OldPrice? oldPrice)
    {
        price.Caption!.Dress(Find(ViewElementKeys.ShopButton, ViewElementKeys.DialogButton));
        price.Cover = FindArt(ViewElementKeys.ShopButton, ViewElementKeys.DialogButton);
        oldPrice?.Dress(Find(ViewElementKeys.ShopOldPrice, ViewElementKeys.DialogOldPrice));
    }

    /// <summary>Null without a text.</summary>
    protected Sticker? MakeSticker(bool isLarge)
    {
        ViewElement? element = Find(ViewElementKeys.ShopSticker, ViewElementKeys.DialogSticker);
        // TextOf turns a missing element into an empty text, so past this check the element is not
        // null.
        if (TextOf(element) is not { Length: > 0 } text)
        {
            return null;
        }
        Sticker sticker = new(text, isLarge);
        sticker.Caption.Dress(element);
        sticker.Art = element!.Icon?.Value ?? sticker.Art;
        return sticker;
    }

    protected static string TextOf(ViewElement? element) => element?.Text.GetCurrentLanguageText(canReturnDefault: true) ?? "";

    /// <summary>Each class adds what it knows about where the purchase began.</summary>
    protected virtual void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback)
    {
        // Fills in only what is still null, so an override can name its own place before it calls
        // this.
        product.PurchaseContextInfo.BiLocation ??= "main_shop";
        product.PurchaseContextInfo.Source ??= "shop_item";
        PurchasesHelper.BuyProductId(product, purchasesCallback, AudioActionType.BuyClick);
    }

    /// <summary>The element for where the offer is shown.</summary>
    protected ViewElement? Find(string inShop, string inDialog) => Find(_shopItemType == ShopItemType.ShopPanel ? inShop : inDialog);

    /// <summary>
    /// Null if there is no bundle, if it is no SaleOffer or if the offer does not configure the
    /// element.
    /// </summary>
    protected ViewElement? Find(string element) => (StoreBundleItem as SaleOffer)?.ViewElements.GetValueOrDefault(element);

    /// <summary>The picture that is configured for an element.</summary>
    protected Art? FindArt(string inShop, string inDialog) => Find(inShop, inDialog)?.Icon?.Value;

    private void BuyOnClick()
    {
        StoreBundleItem!.PurchaseContextInfo.Reset(); // the last press may have been offline, and somewhere else
        BuyProduct(StoreBundleItem, _purchasesCallback);
    }
}
