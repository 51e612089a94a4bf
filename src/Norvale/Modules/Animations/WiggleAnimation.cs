/*
 * Swings a node around its rotation at rest, which is read once and restored before each play and
 * on stopping.
 */
using Kiln;

namespace Norvale.Modules;

/// <summary>Swings its node to both sides.</summary>
public sealed class WiggleAnimation : BaseLoopAnimation
{
    private float? _originalRotation;

    /// <summary>Degrees to each side.</summary>
    public float WiggleAngle { get; init; } = 15;

    public override void Play() => Play(WiggleAngle, Duration, Loops, EaseType, ThereAndBack);

    /// <summary>
    /// Both ends are measured after Reset. At rest at 0 with an angle of 15 it goes from 15 to -15,
    /// and ThereAndBack swings it back in the next loop.
    /// </summary>
    public void Play(float wiggleAngle, float duration, int loops, Ease easeType, bool thereAndBack) =>
        Play(() => Node.RotateTo(Node.Rotation - wiggleAngle, duration).From(Node.Rotation + wiggleAngle), loops, easeType, thereAndBack);

    protected override void OnCreated() => _originalRotation ??= Node.Rotation;

    protected override void Reset() => Node.Rotation = _originalRotation ??= Node.Rotation;
}
