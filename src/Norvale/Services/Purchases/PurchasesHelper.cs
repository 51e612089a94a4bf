using Norvale.BuildOffers;
using Norvale.RemoteConfig;

namespace Norvale.Services.Purchases;

public static class PurchasesHelper
{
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

    /// <summary>A set without offers is a bundle itself, unless it stands for a dialog of the game.</summary>
    private static IEnumerable<StoreBundleItem> GetBundles(SaleOffersSet set) =>
        set.Offers.Count > 0 ? set.Offers : InBuildOffers.IsRegistered(set.DialogId) ? [] : [set];
}
