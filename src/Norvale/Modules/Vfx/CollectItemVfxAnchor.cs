using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Screens;

namespace Norvale.Modules;

/// <summary>Sits on a counter: items of these kinds fly there while it is on the screen.</summary>
public sealed class CollectItemVfxAnchor(params PlayerItem[] items) : Trait
{
    private object? _stateController;
    private bool _alreadyInShowState;

    public IReadOnlyList<PlayerItem> Items => items;

    /// <summary>The lowest number wins.</summary>
    public int Priority { get; init; }

    /// <summary>Carries the counter, when that is not always visible.</summary>
    public ITemporaryPanelVfxTarget? TemporaryPanelVfxTarget { get; init; }

    /// <summary>Where exactly on the counter; its middle by itself.</summary>
    public Node? LandingPlace { get; init; }

    /// <summary>It shows the new number also when the items fly to another counter, in a dialog above it.</summary>
    public bool IsAlwaysThere { get; init; }

    private ICollectItemVfxTarget? CollectItemVfxTarget => Node as ICollectItemVfxTarget;

    /// <summary>In the world, where the counter stands as soon as its panel has come in.</summary>
    public Vector2 FindLanding()
    {
        Node place = LandingPlace ?? Node;
        return TemporaryPanelVfxTarget?.FindPlace(place) ?? place.WorldCenter;
    }

    /// <summary>Takes hold of the panel, unless it shows for another flight.</summary>
    public Tween? OnItemStartAnimation(bool onlyAnimation)
    {
        if (TemporaryPanelVfxTarget is not { } panel)
        {
            return null;
        }
        if (panel.IsPanelInShowState())
        {
            _alreadyInShowState = true;
            if (!HoldsPanel(panel))
            {
                return null;
            }
        }
        if (!onlyAnimation)
        {
            _stateController = new object();
            panel.SetStateController(_stateController);
        }
        return panel.ShowPanel(onlyAnimation);
    }

    public Tween? OnItemEndAnimation(bool onlyAnimation)
    {
        if (TemporaryPanelVfxTarget is not { } panel)
        {
            return null;
        }
        if (_alreadyInShowState)
        {
            _alreadyInShowState = false;
            if (onlyAnimation || !HoldsPanel(panel))
            {
                return null;
            }
        }
        return panel.HidePanel(_stateController, force: false, onlyAnimation);
    }

    /// <summary>The flight is over, however it ended: nothing may wait for its panel any more.</summary>
    public void LetPanelGo()
    {
        if (TemporaryPanelVfxTarget is { } panel && _stateController is not null && panel.GetStateController() == _stateController)
        {
            panel.HidePanel(_stateController, force: false, onlyAnimation: false).Complete();
        }
    }

    public void CacheCurrentItemCount() => CollectItemVfxTarget?.CacheCurrentPanelItemCount();

    /// <summary>A reward may have been given long before it flies, so what the player has does not tell how many came.</summary>
    public void OnItemsLanded(int amount)
    {
        if (CollectItemVfxTarget is { ShowsAmounts: true } target)
        {
            target.OnItemCollected(amount);
        }
        else
        {
            OnItemCollected();
        }
    }

    public void OnItemCollected() => CollectItemVfxTarget?.OnItemCollected();

    public void OnItemCollected(int count) => CollectItemVfxTarget?.OnItemCollected(count);

    protected override void OnEnabled() => CollectItemsVfxManager.Instance.RegisterAnchor(this);

    protected override void OnDisabled() => CollectItemsVfxManager.Instance.UnregisterAnchor(this);

    private bool HoldsPanel(ITemporaryPanelVfxTarget panel) =>
        _stateController is not null && (panel.GetStateController() is not { } controller || controller == _stateController);
}
