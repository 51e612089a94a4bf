using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A ring that fills clockwise, around the icon of a round button.</summary>
public class ProgressRing : Node
{
    public static readonly Tweenable<ProgressRing, float> TweenableValue =
        Tweenable.Of<ProgressRing>(static ring => ring.Value, static (ring, value) => ring.Value = value);

    private const float Width = 7;

    public ProgressRing(float diameter = 83) => Size = new Vector2(diameter);

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0, 1));
    }

    protected override void Draw(Pen pen)
    {
        SKRect ring = Bounds.Grow(-Width / 2).Rect;
        pen.Canvas.DrawOval(ring, pen.Stroke(Theme.Rgb(0xF7E8C8), Width));
        if (Value > 0)
        {
            // From the top, and clockwise where y points up.
            pen.Canvas.DrawArc(ring, 90, -360 * Value, false, pen.Stroke(Theme.Sea, Width));
        }
    }
}
