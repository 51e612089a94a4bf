/*
 * Grows a part of a dialog from nothing to past its size and lets it settle.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules;

public class SimpleScaleDialogElementAnimation : BaseDialogElementAnimation
{
    private const float Overshoot = 1.1f;

    public Vector2 TargetScale { get; init; } = Vector2.One;

    public override void OnStartAnimation() => Node.Scale = Vector2.Zero;

    /// <summary>
    /// The shares 0.7 and 0.3 make up the whole AnimationDurationScaler. A target of 1 goes from 0
    /// to 1.1, then back to 1.
    /// </summary>
    public override Tween GetTweenAnimation() => new Sequence()
        .Then(Node.TweenTo(Node.TweenableScale, TargetScale * Overshoot, 0.7f * AnimationDurationScaler))
        .Then(Node.TweenTo(Node.TweenableScale, TargetScale, 0.3f * AnimationDurationScaler));
}
