/*
 * Pulses a node between its scale at rest and a multiple of it, with the loop handling left to the
 * base.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>Lets its node pulse.</summary>
public sealed class ScaleAnimation : BaseLoopAnimation
{
    private Vector2? _originalScale;

    public Vector2 ScaleMultiplier { get; init; } = new(1.1f, 0.9f);

    public float Delay { get; init; }

    public override void Play() => Play(ScaleMultiplier, Duration, Loops, EaseType, ThereAndBack, Delay);

    /// <summary>
    /// Node.Scale is read after Reset, so the multiplier applies to the scale at rest. From 1 a
    /// multiplier of 1.1 gives 1.1 at each play, where reading the current scale could give 1.21
    /// the second time.
    /// </summary>
    public void Play(Vector2 scaleMultiplier, float duration, int loops, Ease easeType, bool thereAndBack, float delay) =>
        Play(() => Node.TweenTo(Node.TweenableScale, Node.Scale * scaleMultiplier, duration).After(delay), loops, easeType, thereAndBack);

    protected override void Reset() => Node.Scale = _originalScale ??= Node.Scale;
}
