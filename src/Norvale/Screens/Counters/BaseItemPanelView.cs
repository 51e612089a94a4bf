using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Audio;
using Norvale.Services.Pools;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>
/// A counter that slides in from the edge while something happens to its items. Whoever shows it holds it, and nobody else
/// can hide it.
/// </summary>
public abstract class BaseItemPanelView : UIItemBase, ITemporaryPanelVfxTarget, ICollectItemVfxTarget, IPointPosition, ILookAtPointPosition
{
    private const float ShowTime = 0.4f, HideTime = 0.1f, PulseScale = 1.3f, PulseTime = 1;
    private const float UseEndTime = 0.15f, AttentionScale = 1.6f, AttentionTime = 0.6f, AttentionPause = 0.2f;

    private readonly SidePanel _hintView = new("lamp", "0") { Anchor = Anchor.Right, Alignment = new Vector2(0, 0.5f), Shown = 0 };
    private object? _stateController;
    private bool _inShowState;

    protected BaseItemPanelView()
    {
        (Anchor, Pivot, Size) = (Anchor.TopRight, Vector2.One, new Vector2(120, SidePanel.Height));
        Add(_hintView);
    }

    /// <summary>It comes in, and counts from now on.</summary>
    public event Action<BaseItemPanelView, PlayerItem>? OnShowStart;

    /// <summary>It needs a place, if only to be looked at.</summary>
    public event Action<BaseItemPanelView, PlayerItem>? OnPlacePanel;

    public event Action<BaseItemPanelView, PlayerItem>? OnCloseEnd;

    public PlayerItem CurrentPlayerItem { get; private set; }

    public Node HintIcon => _hintView.Icon;

    public string ShownCount => _hintView.Caption.Text;

    public virtual bool ShowsAmounts => false;

    /// <summary>Seconds that it stays after its work is done.</summary>
    protected virtual float HideDelay => 0;

    /// <summary>The count pulses whenever it comes in.</summary>
    protected virtual bool AnimateCounterIncreasing => false;

    /// <summary>The count pulses when it comes in and there is nothing left.</summary>
    protected virtual bool PulsesAtZero => false;

    protected Label CountLabel => _hintView.Caption;

    /// <summary>Keeps the icon where it is while the count grows.</summary>
    protected float LeastWidth
    {
        init => _hintView.LeastSize = new Vector2(value, SidePanel.Height);
    }

    /// <summary>Gives it another item to count.</summary>
    public void Reinitialize(PlayerItem playerItem)
    {
        CurrentPlayerItem = playerItem;
        _hintView.Icon.Art = GameSettingsService.Get.PlayerItemsMap[playerItem].Icon;
        UpdatePanelItemCount();
    }

    public override void ReleasePoolItem() => _stateController = null;

    public bool IsPanelInShowState() => _inShowState;

    public Vector2 FindPlace(Node part)
    {
        OnPlacePanel?.Invoke(this, CurrentPlayerItem);
        float shown = _hintView.Shown;
        _hintView.Shown = 1;
        Vector2 place = part.WorldCenter;
        _hintView.Shown = shown;
        return place;
    }

    public Tween ShowPanel(bool onlyAnimation)
    {
        OnPlacePanel?.Invoke(this, CurrentPlayerItem);
        if (!onlyAnimation)
        {
            _inShowState = true;
            OnShowStart?.Invoke(this, CurrentPlayerItem);
        }
        return new Sequence()
            .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.PlayerItemsPanelIn))
            .Then(_hintView.TweenTo(SidePanel.TweenableShown, 1, ShowTime))
            .Then(AnimateCounterIncreasing || (PulsesAtZero && ShownCount == "0") ? PlayCounterIncreasingAnimation() : null);
    }

    public Tween HidePanel(object? caller, bool force, bool onlyAnimation)
    {
        Sequence hide = new();
        if (_stateController is not null && !force && caller != _stateController)
        {
            return hide;
        }
        hide.Interval(HideDelay);
        if (onlyAnimation)
        {
            return hide.Then(SlideOut());
        }
        Tween? slide = null;
        return hide
            .Then(() =>
            {
                AudioController.Instance.PlayAudioAction(AudioActionType.PlayerItemsPanelOut);
                slide = caller == _stateController ? SlideOut() : null; // it may belong to somebody else by now
            })
            .Interval(HideTime)
            .WhenCompleted(() =>
            {
                if (caller == _stateController)
                {
                    (slide ?? SlideOut()).Complete();
                    Close();
                }
            });
    }

    /// <summary>One of its items is being used; so many are left.</summary>
    public Tween PlayUseStartAnimation(int hintsCountToShow) => new Sequence()
        .Then(HintIcon.ScaleTo(PulseScale, ShowTime))
        .Then(() =>
        {
            CountLabel.Text = Format(hintsCountToShow);
            AudioController.Instance.PlayAudioAction(AudioActionType.FireflyShow);
        });

    public Tween PlayUseEndAnimation() => HintIcon.ScaleTo(1, UseEndTime);

    public Tween PlayHintCountAttentionAnimation() =>
        CountLabel.TweenTo(Node.TweenableScale, new Vector2(AttentionScale), AttentionTime).Repeat(2, thereAndBack: true);

    /// <summary>Comes in to show its count, and goes again unless somebody holds it.</summary>
    public Tween PlayHintCountAttentionFullAnimation() => new Sequence()
        .Then(ShowPanel(onlyAnimation: false))
        .Interval(AttentionTime)
        .Then(PlayHintCountAttentionAnimation())
        .Interval(AttentionPause)
        .Then(HidePanel(null, force: false, onlyAnimation: false));

    public void SetStateController(object? stateController) => _stateController = stateController;

    public object? GetStateController() => _stateController;

    public void OnItemCollected() => UpdatePanelItemCount();

    public void OnItemCollected(int count) => UpdatePanelItemCount(count);

    /// <summary>The left edge of its icon.</summary>
    public bool PointPosition(out Vector2 point)
    {
        point = HintIcon.ToWorld(new Vector2(HintIcon.Bounds.Min.X, 0));
        return true;
    }

    public bool LookAtPosition(out Vector2 point)
    {
        point = HintIcon.WorldPosition;
        return true;
    }

    /// <summary>Shows what the player has, or what has come.</summary>
    public abstract void UpdatePanelItemCount();

    public abstract void UpdatePanelItemCount(int count);

    public abstract void CacheCurrentPanelItemCount();

    protected static string Format(int count) => count.ToString(CultureInfo.InvariantCulture);

    protected Sequence PlayCounterIncreasingAnimation() => CountLabel.Pop(PulseScale, PulseTime / 2);

    protected override void OnEnabled() => UpdatePanelItemCount();

    private ValueTween<float> SlideOut() => _hintView.TweenTo(SidePanel.TweenableShown, 0, HideTime);

    private void Close()
    {
        _stateController = null;
        _inShowState = false;
        OnCloseEnd?.Invoke(this, CurrentPlayerItem);
    }
}
