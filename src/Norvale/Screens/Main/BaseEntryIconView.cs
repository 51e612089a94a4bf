using Kiln;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens;

/// <summary>An icon on the main screen that leads to a feature, while that can be used.</summary>
public abstract class BaseEntryIconView : Node, IAnimationGameEventView
{
    public virtual GameEventAnimationType GameEventType => GameEventAnimationType.None;

    protected Button? Button
    {
        get;
        init
        {
            field = value;
            Size = value!.Size;
            Add(value);
        }
    }

    public abstract bool CanShowIcon();

    /// <summary>While hidden, it keeps its place and goes on listening.</summary>
    public void UpdateView()
    {
        bool isShown = CanShowIcon();
        Alpha = isShown ? 1 : 0;
        Button?.IsInteractable = isShown;
        if (isShown)
        {
            UpdateViewAdditionalElements();
        }
    }

    public virtual void SetupViewState(GameEventAnimationInfoBase info)
    {
    }

    public virtual Tween UpdateViewState(GameEventAnimationInfoBase info) => new Sequence();

    protected abstract void ActionOnIconClick();

    protected abstract void SubscribeOnEnable();

    protected abstract void UnsubscribeOnDisable();

    /// <summary>What the icon shows beside itself: a time, a number.</summary>
    protected virtual void UpdateViewAdditionalElements()
    {
    }

    protected override void OnEnabled()
    {
        Button?.Clicked += ActionOnIconClick;
        UpdateView();
        SubscribeOnEnable();
    }

    protected override void OnDisabled()
    {
        Button?.Clicked -= ActionOnIconClick;
        UnsubscribeOnDisable();
    }
}
