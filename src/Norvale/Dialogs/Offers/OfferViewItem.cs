using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>An offer, styled by its configuration.</summary>
public abstract class OfferViewItem : ShopItemPoolItem
{
    private string _activatedFromPlacement = "";
    private string _placementOfferId = "";
    private ShopHintsManualContainer? _rewards;

    /// <summary>Raised after a purchase, with whether the offer can be bought again and the reward animation.</summary>
    public event Action<bool, Tween?>? OnAfterAwardingCallback;

    /// <summary>The set that the offer belongs to.</summary>
    protected SaleOffersSet? OffersSet { get; private set; }

    /// <summary>Coins if there are any, otherwise the first item.</summary>
    protected PlayerItem SingleRewardPlayerItem => StoreBundleItem!.Containers.FindAll(static item => item.Type != PlayerItem.None) switch
    {
        [] => PlayerItem.Coins,
        var items when items.Exists(static item => item.Type == PlayerItem.Coins) => PlayerItem.Coins,
        [var first, ..] => first.Type,
    };

    /// <summary>Where the sale is, as it is reported; null for what is simply for sale in the shop.</summary>
    protected virtual string? SaleOfferPlace => _activatedFromPlacement.Length > 0 ? CurrentScreenPlace : null;

    protected static string CurrentScreenPlace => $"{ScreensRouter.Instance.CurrentGameState}screen".ToLowerInvariant();

    /// <param name="offersSet">The set that the offer belongs to.</param>
    /// <param name="activatedFromPlacement">Empty when no placement has opened it.</param>
    /// <param name="placementOfferId">What the placement calls the set.</param>
    public void Initialize(SaleOffersSet offersSet, string activatedFromPlacement, string placementOfferId) =>
        (OffersSet, _activatedFromPlacement, _placementOfferId) = (offersSet, activatedFromPlacement, placementOfferId);

    public override void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback)
    {
        OffersSet = storeBundleItem as SaleOffersSet ?? OffersSet;
        base.ReInit(storeBundleItem, shopItemType, purchasesCallback);
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        (OffersSet, _activatedFromPlacement, _placementOfferId) = (null, "", "");
    }

    public override Vector2 GetPlayerItemPosition(PlayerItem item) => _rewards?.GetPlayerItemPosition(item) ?? WorldCenter;

    protected override void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback)
    {
        PurchaseContextInfo context = product.PurchaseContextInfo;
        (context.Placement, context.PlacementOfferId) = (_activatedFromPlacement, _placementOfferId);
        if (SaleOfferPlace is { } place)
        {
            context.SetSaleOffer(place);
        }
        SaleOffersSet? set = OffersSet;
        base.BuyProduct(product, purchasesCallback with
        {
            AfterAwardingCallback = (isSuccess, rewardAnimation) =>
            {
                purchasesCallback.AfterAwardingCallback?.Invoke(isSuccess, rewardAnimation);
                if (isSuccess && set is not null)
                {
                    OnBought(set, (SaleOffer)product, rewardAnimation);
                }
            },
        });
    }

    protected virtual void OnBought(SaleOffersSet set, SaleOffer offer, Tween? rewardAnimation)
    {
        // The store may have taken its time, and the view may show something else by now.
        if (StoreBundleItem == offer && OffersSet == set)
        {
            OnAfterAwardingCallback?.Invoke(false, rewardAnimation);
        }
        GameSettings.Instance.OffersSettings.DecreaseAvailableBuyCount(set, offer);
    }

    /// <summary>A card with a cell for each kind of reward.</summary>
    protected OfferCard MakeCard(IEnumerable<StoreContainer> rewards)
    {
        _rewards = new ShopHintsManualContainer(rewards, OfferCard.RoomFor);
        _rewards.ChangeHintsCountsTextColor(Find(ViewElementKeys.ShopMultipleReward, ViewElementKeys.DialogMultipleReward));
        _rewards.ShowSingleReward(SingleRewardPlayerItem, Find(ViewElementKeys.ShopSingleReward));
        ViewElement? title = Find(ViewElementKeys.ShopTitle, ViewElementKeys.DialogTitle);
        Pill? bestValue = MakeExtraSticker();
        OldPrice oldPrice = new("");
        PushButton price = MakeBuyButton(Buttons.LargePrice("", bestValue is null ? Tone.Sea : Tone.Coral), oldPrice);
        OfferCard card = new(title?.Text.GetCurrentLanguageText(canReturnDefault: false) ?? "", _rewards, price, oldPrice) { Sticker = MakeSticker(isLarge: true) };
        card.Title.Dress(title);
        DressPrice(price, oldPrice);
        card.Art = FindArt(ViewElementKeys.ShopBackground, ViewElementKeys.DialogBackground) ?? card.Art;
        card.Floor.Art = FindArt(ViewElementKeys.ShopAdditionalBackground, ViewElementKeys.DialogAdditionalBackground);
        DressTitle(card.Header);
        LayBehind(_rewards, FindArt(ViewElementKeys.ShopMultipleReward, ViewElementKeys.DialogMultipleReward), new Vector2(8));
        AddIfThere(card.Header, MakeProfitTag());
        AddIfThere(card.Note, bestValue);
        return card;
    }

    protected void DressTitle(Row header) =>
        LayBehind(header, FindArt(ViewElementKeys.ShopTitle, ViewElementKeys.DialogTitle), new Vector2(16, 8));

    /// <summary>Names the extra value or the bonus; null if there is none.</summary>
    protected Pill? MakeProfitTag()
    {
        ViewElement? element = Find(ViewElementKeys.ShopProfit);
        string text = element?.Text.GetCurrentLanguageText(canReturnDefault: false) ?? "";
        if (text.Length == 0 && StoreBundleItem!.Containers.Find(item => item.ShowAsBonus && item.Type == SingleRewardPlayerItem) is { } bonus)
        {
            element = Find(ViewElementKeys.ShopBonusCoins);
            text = Localization.Instance.Controller.GetFormatted(LocalizationKeys.DialogShopOfferCoinsBonusKey, bonus.Amount);
        }
        return MakeTag(text, element);
    }

    protected static void AddIfThere(Row row, Node? node)
    {
        if (node is not null)
        {
            row.Add(node);
        }
    }

    /// <summary>"Best value"; null without a text.</summary>
    protected Pill? MakeExtraSticker() => MakeTag(TextOf(Find(ViewElementKeys.ShopExtraSticker)), Find(ViewElementKeys.ShopExtraSticker));

    /// <summary>Null without a text.</summary>
    private static Pill? MakeTag(string text, ViewElement? element)
    {
        if (text.Length == 0)
        {
            return null;
        }
        Pill tag = Pills.Tag(text);
        tag.Caption.Dress(element);
        tag.Face.Art = element?.Icon?.Value ?? tag.Face.Art;
        return tag;
    }
}
