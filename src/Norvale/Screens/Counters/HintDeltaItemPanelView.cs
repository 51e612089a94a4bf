using Norvale.Data;

namespace Norvale.Screens;

/// <summary>How many hints of its kind the player has just received.</summary>
public sealed class HintDeltaItemPanelView : ReceivedItemPanelView
{
    protected override int HeldCount => PlayerInventory.Instance.CloudPlayerData.Hints.HintCount(CurrentPlayerItem);

    public override void UpdatePanelItemCount(int count)
    {
        base.UpdatePanelItemCount(count);
        PlayCounterIncreasingAnimation();
    }
}
