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
    public bool IsItemAlreadyBought(StorePurchase purchase, bool isNonConsumable) =>
        isNonConsumable && PurchaseEventArgsReader.GetTransactionIds(purchase).Count(IsNonConsumableAlreadyBought) > 0;

    public bool IsNonConsumableAlreadyBought(string transactionId)
    {
        List<string> known = GetCompletedNonConsumableTransactionsId();
        if (known.Contains(transactionId))
        {
            return true;
        }
        SetCompletedNonConsumableTransactionsId([.. known, transactionId]);
        return false;
    }
}

public static class PurchaseEventArgsReader
{
    /// <summary>Some stores report several transactions at once, this one never does.</summary>
    public static List<string> GetTransactionIds(StorePurchase purchase) => [purchase.TransactionId];
}
