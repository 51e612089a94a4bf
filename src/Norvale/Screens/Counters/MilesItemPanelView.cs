using Norvale.Data;

namespace Norvale.Screens;

/// <summary>How many miles the player has just travelled.</summary>
public sealed class MilesItemPanelView : ReceivedItemPanelView
{
    protected override int HeldCount => PlayerInventory.Instance.CloudPlayerData.Miles.MilesCount;
}
