using System.Numerics;
using Kiln;
using Norvale.BuildOffers;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services.Saves;
using Platform.Store;
using QuenMark.Utils;

namespace Norvale.Services.Purchases;

/// <summary>What is for sale, how a purchase begins, and how the player gets what was bought.</summary>
public static class PurchasesHelper
{
    public static readonly Vector3 DefaultSpacing = new(1.25f, 0, 0);

    /// <summary>Everything that can be bought now, whoever offers it. The same bundle may come twice.</summary>
    public static List<StoreBundleItem> GetAllBundleItems()
    {
        GameSettings settings = GameSettings.Instance;
        IEnumerable<StoreBundleItem> bundles =
        [
            .. settings.StoreScreenSettings.ValidatedBundleItems,
            settings.NoAdsPromoSettings.FirstPaymentItem,
            .. settings.OffersSettings.Sets.SelectMany(GetBundles),
            .. settings.NonConsumableSettings.NonConsumableItems,
        ];
        return [.. bundles.Where(static bundle => bundle.DescriptionPayment?.CurrentPayment is not null)];
    }

    public static StoreBundleItem? FindBundle(string productId) =>
        GetAllBundleItems().Find(bundle => bundle.DescriptionPayment!.CurrentPayment!.Id == productId);

    public static bool IsProductExists(string productId) => FindBundle(productId) is not null;

    /// <summary>What is not for sale, and what is sold without that any condition or report learns its price.</summary>
    public static IEnumerable<string> FindSlips()
    {
        foreach (StoreBundleItem bundle in GetAllBundleItems())
        {
            StorePaymentItem payment = bundle.DescriptionPayment!.CurrentPayment!;
            if (bundle.ItsPurchase && !Enum.TryParse(payment.ProductType, out ProductType _))
            {
                yield return $"'{bundle.Id}' cannot be bought. There is no ProductType '{payment.ProductType}'.";
            }
            if (payment.Price is not { Length: > 0 } price)
            {
                continue;
            }
            if (!payment.TryParseToDouble(out double number))
            {
                yield return $"Whoever buys '{bundle.Id}' counts as somebody who never bought: '{price}' does not begin with a number. Write the currency behind it.";
            }
            else if (price.Split((char[]?)null).Skip(1).Any(static rest => rest.Any(char.IsDigit)))
            {
                yield return $"Whoever buys '{bundle.Id}' counts as having paid {number}: '{price}' has a blank in its number.";
            }
        }
    }

    /// <summary>Adds every product of the catalogue, also those whose price is only shown as the former one.</summary>
    public static void CheckContainsPaymentsElseAdds(Dictionary<string, StoreItem> storeItems) =>
        CheckContainsPaymentsElseAdds(storeItems, GetAllBundleItems());

    public static void CheckContainsPaymentsElseAdds(Dictionary<string, StoreItem> storeItems, List<StoreBundleItem> bundleItems)
    {
        foreach (StoreBundleItem bundle in bundleItems)
        {
            CheckContainsPaymentElseAdd(storeItems, bundle.DescriptionPayment?.CurrentPayment);
            CheckContainsPaymentElseAdd(storeItems, bundle.DescriptionPayment?.OldPayment);
        }
    }

    public static void CheckContainsPaymentElseAdd(Dictionary<string, StoreItem> storeItems, StorePaymentItem? paymentItem)
    {
        if (!string.IsNullOrEmpty(paymentItem?.Id) && Enum.TryParse(paymentItem.ProductType, out ProductType type))
        {
            storeItems.TryAdd(paymentItem.Id, new StoreItem(type));
        }
    }

    /// <summary>Places in a line around the middle, in any order.</summary>
    public static List<Vector3> GetPositions(int countContainers)
    {
        List<Vector3> positions = [.. Enumerable.Range(0, Math.Max(0, countContainers)).Select(i => DefaultSpacing * (i - (countContainers - 1) / 2f))];
        positions.ShuffleRandom();
        return positions;
    }

    public static void BuyProductId(StoreBundleItem product, PurchasesCallback? callback, AudioActionType clickSound)
    {
        AudioController.Instance.PlayAudioAction(clickSound);
        if (DialogsHelper.CheckNetwork())
        {
            PurchasesController.Instance.BuyProductId(new PurchaseUnderWay(product, callback));
        }
    }

    /// <param name="bundleItem">Null when nobody knows what was bought.</param>
    /// <param name="purchasesCallback">Of the buyer, who may be gone.</param>
    /// <param name="statusesInfo">How it was paid for.</param>
    /// <returns>False for a purchase that no bundle explains: it was paid for and must not get lost.</returns>
    public static bool SuccessBuy(StoreBundleItem? bundleItem, PurchasesCallback? purchasesCallback, SuccessBuyStatusesInfo statusesInfo)
    {
        PurchasesController.IsPurchased = true;
        Sequence rewardAnimation = new();
        // A view that fails must not keep the player from what was paid for, nor let the store deliver it again.
        Guard.Raise(purchasesCallback?.BeforeAwardingCallback, bundleItem is not null);
        if (bundleItem is not null)
        {
            ProcessProduct(bundleItem, statusesInfo, rewardAnimation, purchasesCallback);
        }
        Guard.Run(purchasesCallback, callback => callback?.AfterAwardingCallback?.Invoke(bundleItem is not null, rewardAnimation));
        GameSettings.Instance.OffersSettings.CheckNonConsumablePurchase();
        return bundleItem is not null;
    }

    private static void ProcessProduct(
        StoreBundleItem bundle, SuccessBuyStatusesInfo statuses, Sequence rewardAnimation, PurchasesCallback? purchasesCallback)
    {
        bool isSeen = !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady && purchasesCallback?.FillAnimationCallback is not null;
        if (isSeen)
        {
            Guard.Raise(purchasesCallback!.FillAnimationCallback, rewardAnimation);
        }
        (string source, string biType, string biName) = statuses.FromRewarded
            ? ("rewarded_shop", "rewarded", "gifts_in_shop")
            : (bundle.PurchaseContextInfo.Source ?? "", "iap", KilnIAPStore.WithoutPrefix(bundle.DescriptionPayment?.CurrentPayment?.Id ?? ""));
        bool keepsOnly = statuses is { IsNonConsumable: true } and ({ AlreadyBought: true } or { Restored: true });
        foreach (IGrouping<PlayerItem, StoreContainer> kind in bundle.Containers.GroupBy(static item => item.Type))
        {
            if (kind.Key != PlayerItem.None && (!keepsOnly || PlayerItemHelper.IsNonConsumableItem(kind.Key)))
            {
                PlayerInventory.Instance.StoreItemToInventory(kind.Key, kind.Sum(static item => item.Amount), source, biType, biName, silence: true);
            }
        }
        if (!isSeen)
        {
            // No coin flies to the counters, so nothing else would tell them.
            PlayerInventory.Instance.CloudPlayerData.Coins.UpdateCoinsViews();
        }
        SaveManager.Instance.SaveProgress(force: false).Forget();
    }

    /// <summary>A set without offers is a bundle itself, unless it stands for a dialog of the game.</summary>
    private static IEnumerable<StoreBundleItem> GetBundles(SaleOffersSet set) =>
        set.Offers.Count > 0 ? set.Offers : InBuildOffers.IsRegistered(set.DialogId) ? [] : [set];
}
