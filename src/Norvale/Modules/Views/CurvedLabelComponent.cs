using Kiln;

namespace Norvale.Modules;

/// <summary>Bends the text of a label. Text that changes later is bent too.</summary>
public sealed class CurvedLabelComponent : BaseComponent<Label>
{
    /// <summary>Heights along the text. The label's own width is its middle half.</summary>
    public Curve VertexCurve { get; set; } = new((0, 0), (0.25f, 2), (0.5f, 0), (0.75f, 2), (1, 0));

    public float CurveScale { get; set; } = 1;

    /// <summary>Call it after changing the curve or the label's width.</summary>
    public void CurveText()
    {
        Component.Curve = null; // or the width of a label that fits its text would be that of the bent one
        (float width, Curve curve, float scale) = (Component.Size.X, VertexCurve, CurveScale);
        Component.Curve = x => curve.At((x + width) / (2 * width)) * scale;
    }

    protected override void OnEnabled() => CurveText();

    protected override void OnDisabled() => Component.Curve = null;
}
