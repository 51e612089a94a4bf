/*
 * Fades a node between its alpha at rest and a target. The alpha at rest is read once and put back
 * before each play, so repeated plays do not drift.
 */
using Kiln;

namespace Norvale.Modules;

/// <summary>Fades its node out and in.</summary>
public sealed class AlphaAnimation : BaseLoopAnimation
{
    private float? _originalAlpha;

    public float TargetAlpha { get; init; } = 1;

    public override void Play() => Play(TargetAlpha, Duration, Loops, EaseType, ThereAndBack);

    /// <summary>
    /// The fade is made inside a function because the base calls it only after Reset, when the node
    /// is back at its alpha at rest.
    /// </summary>
    public void Play(float targetAlpha, float duration, int loops, Ease easeType, bool thereAndBack) =>
        Play(() => Node.FadeTo(targetAlpha, duration), loops, easeType, thereAndBack);

    protected override void OnCreated() => _originalAlpha ??= Node.Alpha;

    protected override void Reset() => Node.Alpha = _originalAlpha ??= Node.Alpha;
}
