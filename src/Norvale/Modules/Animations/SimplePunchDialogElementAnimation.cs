/*
 * Brings a part of a dialog in by growing it from nothing and then punching its scale and position
 * at once.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules;

public class SimplePunchDialogElementAnimation : BaseDialogElementAnimation
{
    public Vector2 ScalePunchValues { get; init; } = new(0.2f);

    public Vector2 PositionPunchValues { get; init; } = new(0, 10);

    public override void OnStartAnimation() => Node.Scale = Vector2.Zero;

    /// <summary>
    /// The shares add up to 0.4 of AnimationDurationScaler: with 1, growth takes 0.15 seconds and
    /// the two punches share the next 0.25.
    /// </summary>
    public override Tween GetTweenAnimation() => new Sequence()
        .Then(Node.ScaleTo(1, 0.15f * AnimationDurationScaler))
        .Then(Node.PunchScale(ScalePunchValues, 0.25f * AnimationDurationScaler))
        .With(Node.PunchPosition(PositionPunchValues, 0.25f * AnimationDurationScaler));
}
