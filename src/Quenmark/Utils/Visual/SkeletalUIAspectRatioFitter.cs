using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>Keeps its shape, and is scaled with the height of another node each time it comes on.</summary>
public class SkeletalUIAspectRatioFitter : AspectBox
{
    /// <summary>Without it nothing is scaled.</summary>
    public Node? RectTransform { get; init; }

    /// <summary>The scale that looks right at <see cref="OriginalRectSize"/>.</summary>
    public Vector2 OriginalScale { get; init; } = Vector2.One;

    public Vector2 OriginalRectSize { get; init; }

    public bool IsScaleFixed => RectTransform is not null;

    public void UpdateScale() => Scale = OriginalScale * (RectTransform!.Size.Y / OriginalRectSize.Y);

    protected override void OnEnabled()
    {
        if (IsScaleFixed)
        {
            UpdateScale();
        }
    }
}
