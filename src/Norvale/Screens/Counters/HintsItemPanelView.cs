/*
 * Shows the player's whole stock of one hint item, read from the hints data on each update without
 * a number, so nothing needs caching.
 */
using Norvale.Data;

namespace Norvale.Screens;

/// <summary>How many hints of its kind the player has.</summary>
public sealed class HintsItemPanelView : BaseItemPanelView
{
    protected override bool PulsesAtZero => true;

    public override void UpdatePanelItemCount() => UpdatePanelItemCount(PlayerInventory.Instance.CloudPlayerData.Hints.HintCount(CurrentPlayerItem));

    public override void UpdatePanelItemCount(int count) => CountLabel.Text = Format(count);

    public override void CacheCurrentPanelItemCount()
    {
    }
}
