/*
 * Stores the items of a reward one by one, with the same analytics labels for all of them.
 */
namespace Norvale.Dialogs;

public static class ReceiveItemInfoExtensions
{
    /// <summary>Gives the player what came out of a gift.</summary>
    public static void StoreReceivedItems(
        this IEnumerable<ReceiveItemInfo> items,
        string analyticsSource,
        string biSourceType,
        string biSourceName,
        bool silence,
        bool canReceiveLockedItems)
    {
        foreach (ReceiveItemInfo item in items)
        {
            // Locked items are passed over without notice unless the caller allows them: of two
            // open items and a locked one, two are stored.
            if (canReceiveLockedItems || !item.IsLocked)
            {
                item.StoreItemToInventory(analyticsSource, biSourceType, biSourceName, silence);
            }
        }
    }
}
