using System.Numerics;

namespace Kiln;

/// <summary>Keeps its children in one shape, whatever its own is: as large as fits inside, or just large enough to cover it.</summary>
public class AspectBox : Group
{
    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get;
        set => Change(ref field, value);
    } = 1;

    public PictureFit Fit
    {
        get;
        set => Change(ref field, value);
    } = PictureFit.Inside;

    internal static Vector2 FitInto(Vector2 area, float ratio, PictureFit fit) =>
        area.X / area.Y > ratio == (fit == PictureFit.Cover) ? area with { Y = area.X / ratio } : area with { X = area.Y * ratio };

    protected override Vector2 Measure() => Vector2.Zero;

    protected override void Arrange(Box area)
    {
        Vector2 size = FitInto(area.Size, Ratio, Fit);
        foreach (Node child in ChildSpan)
        {
            if (IsArranged(child))
            {
                Put(child, area.Min + (area.Size - size) * Alignment, size, fillsSlot: true);
            }
        }
    }
}
