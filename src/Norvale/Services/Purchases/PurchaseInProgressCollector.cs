/*
 * Keeps a list of bundles under one key in local storage, so that it outlives the run of the game.
 * Adding a bundle replaces the entries with the same product id, and taking one out by product id
 * removes it and saves again. No copy is held here: both read the stored list, change it and write
 * it back whole.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Quenmark.DataServices;

namespace Norvale.Services.Purchases;

/// <summary>Remembers what the player is buying, and how that began, in case the store answers only after a restart.</summary>
public sealed class PurchaseInProgressCollector
{
    private static IDataService Storage => DataServices.Local;

    public List<StoreBundleItem> GetStoreBundleItemPurchaseInProgressList() =>
        Storage.GetObject<SavedList<StoreBundleItem>>(LocalPrefsKeys.StoreBundleItemPurchaseInProgressList)?.List ?? [];

    public void SetStoreBundleItemPurchaseInProgressList(List<StoreBundleItem> bundles)
    {
        Storage.SetObject(LocalPrefsKeys.StoreBundleItemPurchaseInProgressList, new SavedList<StoreBundleItem> { List = bundles });
        Storage.Save();
    }

    public void AddStoreBundleItemToPurchaseInProgressList(StoreBundleItem bundle)
    {
        // A purchase that was never finished must not decide what this one grants.
        string? productId = IdOf(bundle);
        SetStoreBundleItemPurchaseInProgressList([.. GetStoreBundleItemPurchaseInProgressList().Where(other => IdOf(other) != productId), bundle]);
        // Only after the save, so that the entry is handed to storage while it still knows how the
        // purchase began.
        bundle.PurchaseContextInfo.Reset();
    }

    public StoreBundleItem? GetAndRemoveStoreBundleItemFromPurchaseInProgressList(string productId)
    {
        List<StoreBundleItem> bundles = GetStoreBundleItemPurchaseInProgressList();
        // Without a match the result is null and nothing is written.
        StoreBundleItem? bundle = bundles.Find(bundle => IdOf(bundle) == productId);
        if (bundle is not null)
        {
            bundles.Remove(bundle);
            SetStoreBundleItemPurchaseInProgressList(bundles);
        }
        return bundle;
    }

    private static string? IdOf(StoreBundleItem bundle) => bundle.DescriptionPayment?.CurrentPayment?.Id;
}
