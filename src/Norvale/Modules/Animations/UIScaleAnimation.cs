/*
 * Scales a node from a start to a target each time it comes on.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules;

public sealed class UIScaleAnimation : BaseUIAnimation
{
    public Vector2 StartScale { get; init; }

    public Vector2 TargetScale { get; init; }

    protected override Tween GetAnimation() => Node.TweenTo(Node.TweenableScale, TargetScale, Duration);

    protected override void OnEnabled()
    {
        // Set before the base builds the tween, which names only its end. Unless given, the start
        // is zero.
        Node.Scale = StartScale;
        base.OnEnabled();
    }
}
