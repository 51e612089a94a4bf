using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>What an offer holds: a cell for each kind of item. Many cells become narrower and move closer.</summary>
public sealed class ShopHintsManualContainer : Row
{
    private const float WideSpacing = 10, NarrowSpacing = 6;

    private readonly Dictionary<PlayerItem, RewardCell> _cells = [];

    /// <param name="items">Items of one kind share a cell.</param>
    /// <param name="roomFor">How wide so many cells may be together.</param>
    public ShopHintsManualContainer(IEnumerable<StoreContainer> items, Func<int, float> roomFor)
    {
        Spacing = WideSpacing;
        foreach (IGrouping<PlayerItem, StoreContainer> kind in items.Where(static item => item.Type != PlayerItem.None).GroupBy(static item => item.Type))
        {
            string amount = StoreContainer.GetCountValueFormatter(kind.First(), kind.Sum(static item => item.Amount), "{0:#,0}");
            string icon = GameSettingsService.Get.PlayerItemsMap[kind.Key].IconName;
            Add(_cells[kind.Key] = kind.Key == PlayerItem.NoAds ? RewardCell.SmallWithWords(icon, amount) : RewardCell.Small(icon, amount));
        }
        float room = roomFor(_cells.Count);
        if (Size.X > room)
        {
            Spacing = NarrowSpacing;
            float width = (room - (_cells.Count - 1) * Spacing) / _cells.Count;
            foreach (RewardCell cell in _cells.Values)
            {
                cell.Size = cell.Size with { X = width };
            }
        }
    }

    /// <summary>In the world; the middle of the screen for an item that the offer does not hold.</summary>
    public Vector2 GetPlayerItemPosition(PlayerItem item) => _cells.GetValueOrDefault(item)?.Icon.WorldCenter ?? Vector2.Zero;

    /// <summary>The main reward has a look of its own. Only coins have a picture to configure.</summary>
    public void ShowSingleReward(PlayerItem item, ViewElement? element)
    {
        if (_cells.TryGetValue(item, out RewardCell? cell))
        {
            cell.Amount.Dress(element);
            cell.Icon.Art = (item == PlayerItem.Coins ? element?.Icon?.Value : null) ?? cell.Icon.Art;
        }
    }

    public void ChangeHintsCountsTextColor(ViewElement? element)
    {
        foreach (RewardCell cell in _cells.Values)
        {
            cell.Amount.Dress(element);
        }
    }
}
