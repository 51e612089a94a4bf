using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>What an offer holds: a cell for each kind of item. Many cells become narrower and move closer.</summary>
public sealed class ShopHintsManualContainer : Row
{
    private const float WideSpacing = 10, NarrowSpacing = 6;

    private readonly Dictionary<PlayerItem, ShopHintView> _shopHintViews = [];
    private readonly Node? _neighbourReward;

    /// <param name="items">Items of one kind share a cell.</param>
    /// <param name="roomFor">How wide so many cells may be together.</param>
    /// <param name="neighbourReward">A main reward that stands beside the row.</param>
    public ShopHintsManualContainer(IEnumerable<StoreContainer> items, Func<int, float> roomFor, Node? neighbourReward = null)
    {
        _neighbourReward = neighbourReward;
        foreach (IGrouping<PlayerItem, StoreContainer> kind in items.Where(static item => item.Type != PlayerItem.None).GroupBy(static item => item.Type))
        {
            Add(_shopHintViews[kind.Key] = new ShopHintView(kind.Key));
            _shopHintViews[kind.Key].ReInit(StoreContainer.GetCountValueFormatter(kind.First(), kind.Sum(static item => item.Amount), "{0:#,0}"));
        }
        int count = _shopHintViews.Count;
        ReInitLayout(new HintsSizeSettings((count, count)) { Spacing = WideSpacing });
        float room = roomFor(count);
        if (Size.X > room)
        {
            float width = (room - (count - 1) * NarrowSpacing) / count;
            ReInitLayout(new HintsSizeSettings((count, count)) { Spacing = NarrowSpacing, ElementPreferredWidth = width });
        }
    }

    public bool HaveAdditionalAreaForExpansion => _neighbourReward is not null;

    /// <summary>In the world; the middle of the screen for an item that the offer does not hold.</summary>
    public Vector2 GetPlayerItemPosition(PlayerItem item) => _shopHintViews.GetValueOrDefault(item)?.Icon.WorldCenter ?? Vector2.Zero;

    /// <summary>The main reward has a look of its own. Only coins have a picture to configure.</summary>
    public void ShowSingleReward(PlayerItem item, ViewElement? element)
    {
        if (_shopHintViews.TryGetValue(item, out ShopHintView? view))
        {
            view.Amount.Dress(element);
            if (item == PlayerItem.Coins && element?.Icon?.Value is { } picture)
            {
                view.Icon.KeepSize().Art = picture;
            }
        }
    }

    public void ChangeHintsCountsTextColor(ViewElement? element)
    {
        foreach (ShopHintView view in _shopHintViews.Values)
        {
            view.Amount.Dress(element);
        }
    }

    public void DisableKeys(IEnumerable<PlayerItem> keys) => ShopHints.Disable(_shopHintViews, keys);

    public void DisableAllHints() => DisableKeys(_shopHintViews.Keys);

    private void ReInitLayout(HintsSizeSettings settings)
    {
        (Spacing, Padding) = (settings.Spacing, settings.Paddings);
        _neighbourReward?.Scale = new Vector2(settings.RewardScale);
        foreach (ShopHintView view in _shopHintViews.Values)
        {
            view.Scale = new Vector2(settings.Scale);
            view.SetElementScaleSettings(settings.ElementPreferredWidth, settings.ElementTextMaxSize, settings.ElementSpacing);
        }
    }
}
