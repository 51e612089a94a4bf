/*
 * Swings the hand between zero and a small offset, half a second each way, while the part is
 * enabled.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Tutorials;

/// <summary>Points, and nudges a little.</summary>
public sealed class HandPointerCombineView : BaseHandCombineView
{
    private static readonly Vector2 Nudge = new(6, -14);

    private Tween? _motion;

    public override CombineType CombineType => CombineType.HandPointer;

    protected override void OnEnabled() => _motion = Hand.MoveTo(Nudge, 0.5f, Ease.InOutSine).Repeat(-1, thereAndBack: true);

    protected override void OnDisabled()
    {
        _motion?.Kill();
        // A swing killed midway would otherwise leave the hand off its place.
        Hand.Position = Vector2.Zero;
    }
}
