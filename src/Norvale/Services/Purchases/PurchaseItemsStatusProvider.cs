using Norvale.Data;
using Platform.Store;
using Quenmark.DataServices;

namespace Norvale.Services.Purchases;

/// <summary>Knows the purchases of things that are bought only once.</summary>
public sealed class PurchaseItemsStatusProvider
{
    private static IDataService Storage => DataServices.Local;

    public List<string> GetCompletedNonConsumableTransactionsId() =>
        Storage.GetObject<SavedList<string>>(LocalPrefsKeys.CompletedNonConsumableTransactionIdList)?.List ?? [];

    public void SetCompletedNonConsumableTransactionsId(List<string> transactions)
    {
        Storage.SetObject(LocalPrefsKeys.CompletedNonConsumableTransactionIdList, new SavedList<string> { List = transactions });
        Storage.Save();
    }

    /// <summary>Whether the store has reported it before. From now on, it has.</summary>
    public bool IsItemAlreadyBought(StorePurchase purchase, bool isNonConsumable)
    {
        List<string> known = GetCompletedNonConsumableTransactionsId();
        if (!isNonConsumable || known.Contains(purchase.TransactionId))
        {
            return isNonConsumable;
        }
        SetCompletedNonConsumableTransactionsId([.. known, purchase.TransactionId]);
        return false;
    }
}
