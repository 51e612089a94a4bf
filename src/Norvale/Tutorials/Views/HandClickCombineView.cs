/*
 * Loops a tapping hand while the part is enabled. The hand lifts in 0.45 s and drops in 0.15 s,
 * then a ring grows and fades for 0.5 s, so one round takes 1.1 s. Disabling stops the loop and
 * resets hand and ring.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Tutorials;

/// <summary>Taps, again and again; a ring spreads from the fingertip.</summary>
public sealed class HandClickCombineView : BaseHandCombineView
{
    private const float RingSize = 96, LiftTime = 0.45f, TapTime = 0.15f, RestTime = 0.35f;

    private static readonly Vector2 Lifted = new(10, -22);

    private readonly Picture _ring = new(Plates.Flat(Theme.White, RingSize / 2)) { Size = new Vector2(RingSize), Alpha = 0 };
    private Tween? _motion;

    public HandClickCombineView()
    {
        Add(_ring);
        _ring.SiblingIndex = 0;
    }

    public override CombineType CombineType => CombineType.HandClick;

    protected override void OnEnabled() => _motion = new Sequence()
        .Then(Hand.MoveTo(Lifted, LiftTime, Ease.InOutSine))
        .Then(Hand.MoveTo(Vector2.Zero, TapTime, Ease.InQuad))
        .Then(_ring.ScaleTo(1, RestTime + TapTime, Ease.OutQuad).From(new Vector2(0.2f)))
        .With(_ring.FadeTo(0, RestTime + TapTime, Ease.OutQuad).From(0.6f))
        .Repeat(-1);

    protected override void OnDisabled()
    {
        // The loop has no end of its own and must stop first, or it would move the hand away from
        // the reset pose.
        _motion?.Kill();
        (Hand.Position, _ring.Alpha) = (Vector2.Zero, 0);
    }
}
