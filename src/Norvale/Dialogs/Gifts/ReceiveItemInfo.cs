using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>An item that comes out of a gift.</summary>
public sealed class ReceiveItemInfo(StoreContainer itemInfo, bool isLocked)
{
    public StoreContainer ItemInfo => itemInfo;

    /// <summary>Visible, but the player has to unlock it first.</summary>
    public bool IsLocked { get; set; } = isLocked;

    public void StoreItemToInventory(string analyticsSource, string biSourceType, string biSourceName, bool silence) =>
        PlayerInventory.Instance.StoreItemToInventory(ItemInfo, analyticsSource, biSourceType, biSourceName, silence);
}
