/*
 * Shows a gain, not a stock: CacheCurrentPanelItemCount must run before the items are added, and a
 * later update shows the difference. With 5 held before and 8 now, it reads "+3".
 */
namespace Norvale.Screens;

/// <summary>How many of its items have just come.</summary>
public abstract class ReceivedItemPanelView : BaseItemPanelView
{
    /// <summary>
    /// Stays until the next caching, so repeated updates measure from the same start.
    /// </summary>
    private int _countBeforeUpdate;

    protected ReceivedItemPanelView() => LeastWidth = 200;

    public override bool ShowsAmounts => true;

    protected override float HideDelay => 0.6f;

    /// <summary>All that the player has.</summary>
    protected abstract int HeldCount { get; }

    public override void UpdatePanelItemCount() => UpdatePanelItemCount(HeldCount - _countBeforeUpdate);

    public override void UpdatePanelItemCount(int count) => CountLabel.Text = $"+{Format(count)}";

    public override void CacheCurrentPanelItemCount() => (CountLabel.Text, _countBeforeUpdate) = ("0", HeldCount);
}
