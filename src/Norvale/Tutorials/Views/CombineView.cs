using System.Numerics;
using Extensions.Localization;
using Kiln;
using QuenMark.Utils.Pool;

namespace Norvale.Tutorials;

/// <summary>A part of a tutorial's view. Its key is a <see cref="CombineType"/>.</summary>
public abstract class CombineView : BasePoolItem
{
    public abstract CombineType CombineType { get; }

    public TutorialSetting TutorialSetting { get; private set; } = null!;

    public TutorialView ParentView { get; private set; } = null!;

    /// <summary>A part that was made larger or smaller gets it back.</summary>
    protected Vector2? BaseSize { get; init; }

    public override object GetKey() => CombineType;

    public override void InitializePoolItem() => Alpha = 0;

    public override void ReleasePoolItem()
    {
        if (BaseSize is { } size)
        {
            Size = size;
        }
    }

    public void SetBaseData(TutorialSetting setting, TutorialView parentView) => (TutorialSetting, ParentView) = (setting, parentView);

    /// <summary>Lays itself out for a tutorial.</summary>
    public virtual void ReInit(TutorialSetting setting, TutorialView parentView)
    {
        SetBaseData(setting, parentView);
        Place();
    }

    /// <summary>Goes along with the element, if the tutorial wants that.</summary>
    public void ReInitParent()
    {
        if (TutorialSetting.CurrentTypeParent == TypeParent.TutorialToView)
        {
            TutorialSetting.Node.AddInPlace(this);
        }
    }

    /// <summary>Finds its place on the screen, again whenever the window changes.</summary>
    public virtual void Place()
    {
    }

    public virtual void HideCallback()
    {
    }

    /// <summary>A tap means that the player has seen enough.</summary>
    public void OnClick()
    {
        TutorialSetting.OnBackgroundClick();
        if (!TutorialSetting.ControlTutorialHideByCode)
        {
            TutorialsController.Instance.Remove(TutorialSetting);
        }
    }

    public Tween ToCanvasGroupAlpha(float endAlpha, Ease ease, float duration) => this.FadeTo(endAlpha, duration, ease);

    protected string GetText(string keyStart)
    {
        var texts = Localization.Instance.Controller;
        string key = keyStart + TutorialSetting.TutorialType;
        return TutorialSetting.AdditionalWordsForMessage() is { } words ? texts.GetFormatted(key, words) : texts.Get(key);
    }
}

/// <summary>What a tutorial's view can be put together from.</summary>
public enum CombineType
{
    TutorialView = -1,
    None,
    Background,
    HandPointer,
    Message,
    BlockScreen,
    HandClick,
    Button,
}
