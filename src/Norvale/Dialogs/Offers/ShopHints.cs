/*
 * Shows the items of a bundle, or of a plain list, as cells at places chosen by their number. Both
 * ReInit overloads turn their input into pairs of type and text, and Show does the rest: it hides
 * the old cells, then fills or creates the ones it needs. Cells stay in a dictionary by type, so a
 * later call reuses them.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>The same cells at fixed places, which depend only on how many there are.</summary>
/// <param name="positionItems">The places by the number of cells.</param>
/// <param name="format">Takes an amount.</param>
public sealed class ShopHints(Dictionary<int, Vector2[]> positionItems, string format) : Node
{
    private readonly Dictionary<PlayerItem, ShopHintView> _shopHintViews = [];

    public void ReInit(StoreBundleItem bundle) =>
        Show([.. bundle.Containers.Select(item => (item.Type, StoreContainer.GetCountValueFormatter(item, item.Amount, format)))]);

    public void ReInit(List<PlayerItemInfo> items) => Show([.. items.Select(item => (item.Type, string.Format(Numbers.Format, format, item.Amount)))]);

    public void DisableKeys(IEnumerable<PlayerItem> keys) => Disable(_shopHintViews, keys);

    /// <summary>
    /// Only hides, so the cells keep their place in the dictionary; a type without a cell is passed
    /// over. ShopHintsManualContainer uses it too.
    /// </summary>
    internal static void Disable(Dictionary<PlayerItem, ShopHintView> views, IEnumerable<PlayerItem> keys)
    {
        foreach (PlayerItem key in keys)
        {
            views.GetValueOrDefault(key)?.Active = false;
        }
    }

    private void Show(List<(PlayerItem Type, string Amount)> items)
    {
        DisableKeys(_shopHintViews.Keys);
        // Goes before the count below, or items without a type would pick the wrong set of places.
        items.RemoveAll(static item => item.Type == PlayerItem.None);
        Vector2[] positions = positionItems.GetValueOrDefault(items.Count) ?? [];
        for (int i = 0; i < items.Count; i++)
        {
            if (!_shopHintViews.TryGetValue(items[i].Type, out ShopHintView? view))
            {
                Add(_shopHintViews[items[i].Type] = view = new ShopHintView(items[i].Type));
            }
            view.ReInit(items[i].Amount);
            // With no places for this count, or too few, the cell still shows but stays where it
            // was.
            if (i < positions.Length)
            {
                view.UpdatePosition(positions[i].X, positions[i].Y);
            }
        }
    }
}
