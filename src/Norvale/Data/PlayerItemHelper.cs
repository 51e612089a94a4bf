/*
 * Tells which items are bought for good and whether that has happened.
 */
namespace Norvale.Data;

public static class PlayerItemHelper
{
    /// <summary>Bought once, it stays.</summary>
    public static bool IsNonConsumableItem(PlayerItem item) => item == PlayerItem.NoAds;

    /// <summary>
    /// An answer forced by developers counts too, since IsDisableAds includes it.
    /// </summary>
    public static bool IsNonConsumableAlreadyBought(PlayerItem item) =>
        IsNonConsumableItem(item) && PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds;
}
