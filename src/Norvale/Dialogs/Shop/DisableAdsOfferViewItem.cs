/*
 * Fills a shop row for the bundle that removes ads: localized standard texts first, then whatever
 * the offer's view elements put over them. ReInit in the base class asks MakeContent for the row,
 * and a press on a money price comes back through BuyProduct, which adds this entry's own steps
 * after a successful purchase.
 */
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>The shop's entry for a game without ads.</summary>
public sealed class DisableAdsOfferViewItem : ShopItemPoolItem
{
    public override object GetKey() => ShopItem.ShopDisableAdsItem;

    protected override Node MakeContent(SaleOffer offer)
    {
        var texts = Localization.Instance.Controller;
        ShopRow row = MakeRow(
            "no-ads",
            texts.Get(LocalizationKeys.DialogShopNoAdsTitleKey),
            texts.Get(LocalizationKeys.DialogShopNoAdsDescriptionKey));
        Show(row.Title, ViewElementKeys.ShopTitle);
        Show(row.Caption, ViewElementKeys.ShopDescription);
        // Without a configured icon the row keeps the one it was made with.
        row.Icon.Art = Find(ViewElementKeys.ShopSingleReward)?.Icon?.Value ?? row.Icon.Art;
        return row;
    }

    /// <summary>
    /// Takes only BeforeAwardingCallback over from the given callbacks and puts this class's own
    /// step after the award.
    /// </summary>
    protected override void BuyProduct(StoreBundleItem product, PurchasesCallback purchasesCallback) =>
        base.BuyProduct(product, new PurchasesCallback(purchasesCallback.BeforeAwardingCallback, AfterAwardingCallback: AfterAwardingCallbackOverride));

    private static void AfterAwardingCallbackOverride(bool isSuccess, Tween? rewardAnimation)
    {
        if (isSuccess)
        {
            GameLogic.Instance.NoAdsPromo.OnNoAdsPromoDisabled();
            DialogsManager.Instance.ShowNoAdsPurchasedDialog();
        }
    }

    private void Show(Label label, string element)
    {
        if (Find(element) is { } look)
        {
            label.UpdateTextMeshByViewElement(look, canReturnDefault: false);
            label.Dress(look);
        }
    }
}
