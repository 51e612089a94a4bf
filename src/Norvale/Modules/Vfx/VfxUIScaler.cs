using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>Keeps an effect in proportion with the rectangle that it sits in.</summary>
public sealed class VfxUIScaler(Node rectTransform) : Trait
{
    private const float Nothing = 1e-10f;

    private Vector2 _originalScale, _originalRectSize;

    public bool IsScaleFixed => _originalScale.LengthSquared() >= Nothing;

    /// <summary>From now on, the present sizes belong together.</summary>
    public void FixScale() => (_originalScale, _originalRectSize) = (Node.Scale, rectTransform.Size);

    public void UpdateScale() => Node.Scale = _originalScale * rectTransform.Size / _originalRectSize;

    protected override void OnEnabled()
    {
        if (IsScaleFixed)
        {
            UpdateScale();
        }
    }
}
