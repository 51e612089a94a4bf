using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>
/// The side panels of all items. Those that are out stand below each other, each in the first place that was free. What one
/// reads stays uncovered.
/// </summary>
public sealed class PlayerItemPanelsSorter : Node
{
    private const float Top = 120, TopInCorner = 27, SpacingBetweenPanels = 10;

    /// <summary>Counters that are always visible come first.</summary>
    private const int AnchorPriority = 100;

    /// <summary>How far a panel with a long number comes in.</summary>
    private const float MostWidth = 200;

    private readonly Node _panels = new() { Anchor = Anchor.TopRight, Position = new Vector2(0, -Top) };
    private readonly Dictionary<PlayerItem, BaseItemPanelView> _reservedPanels = [];
    private readonly Dictionary<PlayerItem, BaseItemPanelView> _activePanels = [];
    private Vector2 _placedFor;

    public PlayerItemPanelsSorter()
    {
        (Anchor, Layer) = (Anchor.Fill, Layers.SidePanels);
        Add(_panels);
        Reserve(PlayerItem.Lamp, new HintDeltaItemPanelView());
        Reserve(PlayerItem.Finger, new HintDeltaItemPanelView());
        Reserve(PlayerItem.Plane, new HintDeltaItemPanelView());
        Reserve(PlayerItem.Parachute, new HintsItemPanelView());
        Reserve(PlayerItem.Mile, new MilesItemPanelView());
    }

    /// <summary>Beside the counters, for a dialog whose title needs the room below them.</summary>
    public bool IsInCorner
    {
        set => _panels.Position = new Vector2(0, value ? -TopInCorner : -Top);
    }

    public bool IsHaveActivePanels => _activePanels.Count > 0;

    public T GetPanel<T>(PlayerItem item) where T : BaseItemPanelView => (T)GetPanel(typeof(T), item);

    /// <summary>The panel that is out for the item; one comes to stand if there is none.</summary>
    public BaseItemPanelView GetPanel(Type panelClass, PlayerItem item)
    {
        if (_activePanels.TryGetValue(item, out BaseItemPanelView? active))
        {
            return active;
        }
        bool isReserved = _reservedPanels.TryGetValue(item, out BaseItemPanelView? panel);
        panel ??= (BaseItemPanelView)UIItemsPool.Instance.GetPoolItem(panelClass, _panels)!;
        panel.Position = FindNotTakenPosition();
        _activePanels[item] = panel;
        if (!isReserved)
        {
            panel.Reinitialize(item);
            panel.HidePanel(null, force: true, onlyAnimation: false).Complete();
        }
        return panel;
    }

    public void ReleasePanel(BaseItemPanelView panel)
    {
        PlayerItem item = panel.CurrentPlayerItem;
        if (_activePanels.Remove(item) && panel != _reservedPanels.GetValueOrDefault(item))
        {
            UIItemsPool.Instance.ReleasePoolItem(panel);
        }
    }

    /// <summary>Out of sight, but they keep their places until whoever holds them lets them go.</summary>
    public void HideAllPanelsInstant()
    {
        foreach (BaseItemPanelView panel in _reservedPanels.Values.Union(_activePanels.Values))
        {
            panel.HidePanel(null, force: true, onlyAnimation: true).Complete();
        }
    }

    /// <summary>In a window of another shape, other things stand in their way.</summary>
    protected override void OnLateFrame(float seconds)
    {
        if (_placedFor == Size)
        {
            return;
        }
        _placedFor = Size;
        KeyValuePair<PlayerItem, BaseItemPanelView>[] panels = [.. _activePanels];
        _activePanels.Clear();
        foreach ((PlayerItem item, BaseItemPanelView panel) in panels)
        {
            panel.Position = FindNotTakenPosition();
            _activePanels[item] = panel;
        }
        foreach ((PlayerItem item, BaseItemPanelView panel) in _reservedPanels)
        {
            Place(panel, item);
        }
    }

    private void Reserve(PlayerItem item, BaseItemPanelView panel)
    {
        panel.Reinitialize(item);
        panel.Traits.Add(new CollectItemVfxAnchor(item) { Priority = AnchorPriority, TemporaryPanelVfxTarget = panel, LandingPlace = panel.HintIcon });
        panel.OnPlacePanel += Place;
        panel.OnShowStart += (shown, _) => GetPanel(shown.GetType(), item);
        panel.OnCloseEnd += (closed, _) => ReleasePanel(closed);
        _reservedPanels[item] = panel;
        _panels.Add(panel);
    }

    private void Place(BaseItemPanelView panel, PlayerItem item)
    {
        if (!_activePanels.ContainsKey(item))
        {
            panel.Position = FindNotTakenPosition();
        }
    }

    private Vector2 FindNotTakenPosition()
    {
        Stage stage = Host.Current.Stage;
        IEnumerable<Box> read = stage.FindAll<Ribbon>()
            .Concat<Node>(stage.FindAll<CrosswordController>().Where(static crossword => !crossword.IsAllWordsGuessed()))
            .Select(BoxOf)
            .Where(static box => box.Max.X > -MostWidth);
        float top = 0;
        foreach (Box taken in _activePanels.Values.Select(BoxOf).Concat(read).OrderByDescending(static box => box.Max.Y))
        {
            if (taken.Max.Y > top - SidePanel.Height && taken.Min.Y < top)
            {
                top = taken.Min.Y - SpacingBetweenPanels;
            }
        }
        return new Vector2(0, top);
    }

    private Box BoxOf(Node node)
    {
        Box box = node.WorldBounds;
        Vector2 min = _panels.ToLocal(box.Min);
        return new Box(min, _panels.ToLocal(box.Max) - min);
    }
}
