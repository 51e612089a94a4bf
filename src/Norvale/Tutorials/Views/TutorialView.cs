/*
 * Assembles a tutorial from pooled parts, fades it in and out, and gives the parts back. ReInit
 * gets one part for each listed type, Show fades them in, and Hide fades them out and ends in
 * HideCallback, which empties the dictionary. Show and Hide share one animation field, so that
 * hiding can cut a fade short. Late frames keep the layer current and place the parts again after
 * a change of size.
 */
using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>A tutorial on the screen, assembled from the parts that its setting lists.</summary>
public sealed class TutorialView : CombineView
{
    private const float FadeTime = 0.2f;

    private readonly Dictionary<CombineType, CombineView> _combineViews = [];

    /// <summary>While the dark layer comes, neither what it covers nor its own parts can be pressed.</summary>
    private readonly TouchArea _shield = new() { Anchor = Anchor.Fill, Active = false };
    private Tween? _animation;
    /// <summary>
    /// The size the parts were last placed for; OnLateFrame compares it to notice a resize.
    /// </summary>
    private Vector2 _placedFor;

    /// <summary>Whose element it explains.</summary>
    private BaseDialogController? _dialog;

    public TutorialView()
    {
        Anchor = Anchor.Fill;
        Add(_shield);
    }

    public override CombineType CombineType => CombineType.TutorialView;

    public TypeParent TutorialParentType { get; private set; }

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        TakesInput = false;
    }

    public override void ReleasePoolItem() => TakesInput = false;

    public CombineView? GetPart(CombineType type) => _combineViews.GetValueOrDefault(type);

    public override void ReInit(TutorialSetting setting, TutorialView parentView)
    {
        base.ReInit(setting, parentView);
        TutorialParentType = setting.CurrentTypeParent;
        // Must precede UpdateLayer, which asks this dialog whether it is covered.
        _dialog = FindDialog(setting.Node);
        UpdateLayer();
        _placedFor = Size;
        // The order of the list matters: a part can find only those made before it, as the message
        // does with its button. A type already present keeps its part.
        foreach (CombineType type in setting.Combines)
        {
            if (GetPart(type) is not { } part)
            {
                _combineViews[type] = part = TutorialsController.Instance.TutorialPool.GetPoolItem(type, this)
                    ?? throw new InvalidOperationException($"No template makes the part {type} of a tutorial.");
            }
            // ReInitParent reads the setting, so the data comes first; ReInit comes last, so that
            // the part is laid out under its final parent.
            part.SetBaseData(setting, this);
            part.ReInitParent();
            part.ReInit(setting, this);
        }
    }

    public Tween Show()
    {
        // Without a background part, input stays off until the fade is complete.
        if (_combineViews.Values.Any(static part => part is BackgroundCombineView))
        {
            _shield.BringToFront();
            (TakesInput, _shield.Active) = (true, true);
        }
        return _animation = Fade(1).WhenCompleted(() => (TakesInput, _shield.Active) = (true, false));
    }

    public Tween Hide()
    {
        // The completion of a fade-in still under way would turn input on again.
        _animation?.Kill();
        (TakesInput, _shield.Active) = (false, false);
        return _animation = Fade(0).WhenCompleted(HideCallback);
    }

    public override void HideCallback()
    {
        foreach (CombineView part in _combineViews.Values)
        {
            part.HideCallback();
            TutorialsController.Instance.TutorialPool.ReleasePoolItem(part);
        }
        _combineViews.Clear();
        // Told last, when the parts are back in the pool and GetPart finds none.
        TutorialSetting.HideCallback();
    }

    protected override void OnLateFrame(float seconds)
    {
        UpdateLayer();
        if (_placedFor != Size)
        {
            _placedFor = Size;
            foreach (CombineView part in _combineViews.Values)
            {
                part.Place();
            }
        }
    }

    private static BaseDialogController? FindDialog(Node? node)
    {
        // The node itself counts too; without a dialog above it the result is null.
        while (node is not null and not BaseDialogController)
        {
            node = node.Parent;
        }
        return node as BaseDialogController;
    }

    /// <summary>Another dialog over its own covers it too.</summary>
    private void UpdateLayer()
    {
        // An element outside any dialog counts as not covered, since null is not true.
        int layer = TutorialSetting.NeedShowOnDialogsToo && _dialog?.IsCovered != true ? Layers.TutorialsOverDialogs : Layers.Tutorials;
        if (Layer != layer)
        {
            Layer = layer;
        }
    }

    /// <summary>
    /// Fades the view and its parts together, with the background's blur going to the same value.
    /// </summary>
    private Sequence Fade(float alpha)
    {
        Sequence fade = new Sequence().Then(ToCanvasGroupAlpha(alpha, Ease.OutQuad, FadeTime));
        foreach (CombineView part in _combineViews.Values)
        {
            fade.With(part.ToCanvasGroupAlpha(alpha, Ease.OutQuad, FadeTime));
        }
        // A dialog that opened meanwhile keeps its soft background.
        if (TutorialSetting.HaveBackgroundInCombines && !DialogsManager.Instance.HasActiveDialog())
        {
            GlobalChapterBackgroundView.Instance.PlayBlurAnimation(alpha, FadeTime);
        }
        return fade;
    }
}
