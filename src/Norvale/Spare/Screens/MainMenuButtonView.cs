/*
 * Reports clicks on a tab to the callback given to Initialized, and scales the icon when the tab
 * is selected or unselected. A click does not change the selection by itself: that happens through
 * SetSelected and SetUnselected, which both end in Select.
 */
using Kiln;

namespace Norvale.Screens;

/// <summary>A tab of the main screen. Its icon grows while it is selected.</summary>
public sealed class MainMenuButtonView : Button
{
    private Action<MainScreenPanel>? _onClickAction;
    private Tween? _scaleTween;

    public required MainScreenPanel PanelType { get; init; }

    public required Picture ImageIcon
    {
        get;
        init
        {
            field = value;
            Add(value);
        }
    }

    public float SelectedScale { get; init; } = 1.2f;

    public float SelectedTime { get; init; } = 0.2f;

    public bool IsSelected { get; private set; }

    public void Initialized(Action<MainScreenPanel> onClickAction) => (_onClickAction, IsSelected) = (onClickAction, false);

    public void SetSelected(bool animated, bool force) => Select(true, SelectedScale, animated, force);

    public void SetUnselected(bool animated, bool force) => Select(false, 1, animated, force);

    protected override void OnCreated()
    {
        base.OnCreated();
        Clicked += () => _onClickAction?.Invoke(PanelType);
    }

    private void Select(bool isSelected, float scale, bool animated, bool force)
    {
        // Repeating the present state does nothing unless it is forced.
        if (IsSelected == isSelected && !force)
        {
            return;
        }
        IsSelected = isSelected;
        if (animated)
        {
            // The earlier tween is stopped first, or two of them would pull the icon to different
            // sizes when the selection changes quickly.
            _scaleTween?.Kill();
            _scaleTween = ImageIcon.ScaleTo(scale, SelectedTime);
        }
    }
}
