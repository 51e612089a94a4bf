/*
 * Lists what is on sale as pooled entries in a scrolling column and keeps them current. ReInit
 * releases the old entries, then adds the activated offer and the configured bundles. While
 * subscribed, price and language changes update entries in place, a config sync or a new long-term
 * offer rebuilds the list at once, and a successful purchase or an expired offer goes through
 * ReInitAsync, which first animates away what is no longer sold. The owner pairs Subscribe with
 * Unsubscribe and calls Clear to give the entries back.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>Everything that the player can buy now, the running offer first.</summary>
public sealed class ShopView : ScrollView
{
    private const float MultipleRewardDelay = 0.5f;
    /// <summary>
    /// The most icons that fly for a kind: 5 for coins, 3 for another kind that is the only one
    /// besides coins, otherwise 1.
    /// </summary>
    private const int SingleRewardCount = 5, MultipleRewardCount = 1, AdditionalMaxRewardCountIfOneType = 3;
    private const float PauseBeforeDisappearing = 0.8f, FadeOutDuration = 0.5f, ScrollDuration = 0.7f;

    private readonly Column _list = new() { Spacing = 20, Padding = new Insets(0, 0, 56, 24) };
    private readonly List<ShopItemPoolItemBase> _items = [];

    /// <summary>A sold entry is fading out.</summary>
    private bool _blockUpdateCanvasAlpha;

    [SetsRequiredMembers]
    public ShopView()
    {
        Content = _list;
        Scrolled += UpdateShopItemsAlpha;
    }

    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    private static NoAdsData NoAds => PlayerInventory.Instance.CloudPlayerData.NoAds;

    /// <summary>
    /// Each handler needs its counterpart in Unsubscribe, or a closed shop would go on rebuilding
    /// itself, and a second opening would run the handler twice.
    /// </summary>
    public void Subscribe()
    {
        Localization.Instance.Controller.OnLanguageChange += UpdateLanguage;
        PurchasesController.Instance.OnPricesChanged += OnPricesChanged;
        PurchasesController.Instance.OnPurchasesBuyFinished += ReInitOnSuccessPurchase;
        RemoteConfigManager.Instance.OnSyncFinish += ReInitOnConfigSyncFinish;
        Offers.OnActivatedOfferTimerEnd += ReInitOnActivatedOfferTimerEnd;
        Offers.OnLongTermOfferActivation += ReInitOnLongTermOffer;
    }

    public void Unsubscribe()
    {
        Localization.Instance.Controller.OnLanguageChange -= UpdateLanguage;
        PurchasesController.Instance.OnPricesChanged -= OnPricesChanged;
        PurchasesController.Instance.OnPurchasesBuyFinished -= ReInitOnSuccessPurchase;
        RemoteConfigManager.Instance.OnSyncFinish -= ReInitOnConfigSyncFinish;
        Offers.OnActivatedOfferTimerEnd -= ReInitOnActivatedOfferTimerEnd;
        Offers.OnLongTermOfferActivation -= ReInitOnLongTermOffer;
    }

    public void ReInit()
    {
        PurchasesController.Instance.UpdateStoreItems();
        Clear();
        if (Offers.CurrentActivatedOffer is { } offer)
        {
            TryAddItem(offer);
        }
        GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems.ForEach(TryAddItem);
        UpdateShopItemsAlpha();
        // Each rebuild resets the scroll position; ReInitAsync notes the offset before and sets it
        // again afterwards.
        NormalizedPosition = 1;
    }

    public void Clear()
    {
        Tween.KillAll(this); // the entries are somebody else's from now on
        _items.ForEach(static item => ShopPool.Instance.ReleasePoolItem(item));
        _items.Clear();
    }

    /// <summary>What is bought for good is not offered again.</summary>
    private static bool CanAddItem(StoreBundleItem bundle, bool checkFiles) =>
        !(checkFiles && (bundle as SaleOffer)?.WebFilesContainer?.AllDataLoaded() == false)
        && !(NoAds.IsDisableAds && bundle.Containers.Exists(static container => container.Type == PlayerItem.NoAds))
        && !(bundle is SaleOffersSet { IsLongTermOffer: true } && !Offers.OfferSaleIsActive);

    /// <summary>
    /// The first match wins, so sets are sorted out before single offers. A single offer with
    /// nothing but NoAds becomes ShopDisableAdsItem whatever its configured type; with NoAds and
    /// coins the one-element pattern fails, and the configured type counts unless it names a set.
    /// </summary>
    private static ShopItem GetShopItemType(SaleOffer offer) => offer switch
    {
        SaleOffersSet { ViewEnumType: ShopItem.ShopSalesItem } => ShopItem.ShopSalesItem,
        SaleOffersSet { IsTwoRowOrMoreOffersSet: true } => ShopItem.ShopOffersButton,
        SaleOffersSet => ShopItem.OffersSet,
        { Containers: [{ Type: PlayerItem.NoAds }] } => ShopItem.ShopDisableAdsItem,
        { ViewEnumType: ShopItem.OffersSet or ShopItem.ShopOffersButton } => ShopItem.None, // it is no set
        _ => offer.ViewEnumType,
    };

    /// <summary>Coins fly at once, everything else a moment later.</summary>
    private static void FillAnimationCallback(Sequence awardAnimation, SaleOffer offer, ShopItemPoolItemBase item)
    {
        // Coins are left out of the count. Coins and one other kind give 1, so oneItem is true:
        // the coins leave at 0 with up to 5 icons, the other kind at 0.5 with up to 3. With two
        // other kinds it is false and each shows 1, and coins alone give 0, which is false too.
        bool oneItem = offer.Containers.Select(static container => container.Type).Distinct().Count(static type => type != PlayerItem.Coins) == 1;
        item.FillAwardAnimation(awardAnimation, offer.Containers, oneItem, type => type == PlayerItem.Coins
            ? (0, SingleRewardCount)
            : (MultipleRewardDelay, oneItem ? AdditionalMaxRewardCountIfOneType : MultipleRewardCount));
    }

    private void TryAddItem(SaleOffer offer)
    {
        // An offer whose web files are not all loaded stays out, while one without a file
        // container passes. If the pool returns null, nothing is added.
        if (CanAddItem(offer, checkFiles: true)
            && ShopPool.Instance.GetFilled<ShopItemPoolItemBase>(offer, GetShopItemType(offer), _list, Fill) is { } entry)
        {
            _items.Add(entry);
        }

        // Holds on to the entry that is being filled, so that the flights after a purchase begin
        // at its position.
        void Fill(ShopItemPoolItemBase item) =>
            item.ReInit(offer, ShopItemType.ShopPanel, new PurchasesCallback(FillAnimationCallback: award => FillAnimationCallback(award, offer, item)));
    }

    private void ReInitOnConfigSyncFinish(bool isSuccess) => ReInit();

    private void ReInitOnLongTermOffer(SaleOffersSet offer) => ReInit();

    private void ReInitOnActivatedOfferTimerEnd() => ReInitAsync().Forget();

    private void ReInitOnSuccessPurchase(bool isSuccess)
    {
        if (isSuccess)
        {
            ReInitAsync().Forget();
        }
    }

    private void UpdateLanguage() => _items.ForEach(static item => item.UpdateLanguage());

    private void OnPricesChanged() => _items.ForEach(static item => item.UpdatePrices());

    /// <summary>Entries fade as they scroll out at the top.</summary>
    private void UpdateShopItemsAlpha()
    {
        // While sold entries fade, a scroll would otherwise overwrite the alpha that their tweens
        // set.
        if (_blockUpdateCanvasAlpha)
        {
            return;
        }
        float top = Bounds.Max.Y;
        foreach (ShopItemPoolItemBase item in _items)
        {
            // How far the entry's upper edge stands above the view. With a height of 200 and 50
            // above, alpha is 1 - 50/200 = 0.75; from 200 on it is 0, and an entry wholly below
            // the top is held at 1. The lower limit of 1 avoids a division by zero once an entry
            // has shrunk to no height.
            float above = ToLocal(item.WorldCenter).Y + item.Size.Y / 2 - top;
            item.Alpha = Math.Clamp(1 - above / MathF.Max(1, item.Size.Y), 0, 1);
        }
    }

    /// <summary>What cannot be bought any more fades and closes its gap before the list is rebuilt.</summary>
    private async Task ReInitAsync()
    {
        (TakesInput, _blockUpdateCanvasAlpha) = (false, true);
        // The Id lets Clear find and kill this sequence through the view.
        Sequence disappear = new() { Id = this };
        // Files are not checked here, so an entry that is already shown does not vanish on their
        // account.
        foreach (ShopItemPoolItemBase item in _items.Where(static item => !CanAddItem(item.StoreBundleItem!, checkFiles: false)))
        {
            Vector2 size = item.Size;
            // Fades from 0.8 to 1.3, then the height shrinks to zero until 2.0. All affected
            // entries share these times and so go together.
            disappear.At(PauseBeforeDisappearing, item.FadeTo(0, FadeOutDuration));
            disappear.At(PauseBeforeDisappearing + FadeOutDuration, Tween.Between(
                size.Y, 0, ScrollDuration, height => item.Size = item.PreferredSize = size with { Y = height }));
        }
        await disappear.Done;
        // The view may have gone during the wait, and then the list must not be filled again.
        if (IsLive)
        {
            float offset = Offset;
            ReInit();
            Offset = offset;
        }
        (TakesInput, _blockUpdateCanvasAlpha) = (null, false);
        // The call within ReInit returned early because of the block, so the alpha of the new
        // entries is worked out here, after the block is lifted and the offset restored.
        UpdateShopItemsAlpha();
    }
}
