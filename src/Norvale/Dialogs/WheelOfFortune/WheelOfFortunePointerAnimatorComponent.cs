/*
 * Watches the wheel's rotation on each frame and, close to a sector border, plays a short swing of
 * its own node: aside, back past the middle, then to rest. The angle of the last knock is kept, so
 * that one peg does not knock twice in passing. Enabling it takes the wheel's present angle as the
 * start.
 */
using Kiln;

namespace Norvale.Dialogs;

/// <summary>Sits on the pointer: each peg that passes knocks it aside.</summary>
public sealed class WheelOfFortunePointerAnimatorComponent : Trait
{
    private const float PointerDeviationAngle = 20, PointerOffsetAngle = 10;
    private const float AnglePerSector = 45, AngleDeltaToTriggerDeviationAnimation = 20, AnglePerSectorToTriggerRange = 5;
    private const float PointerRotateToRightDuration = 0.1f, PointerRotateToInitialDuration = 0.2f;

    private float _lastAngle;
    private Tween? _deviation;

    /// <summary>The wheel.</summary>
    public required Node RotationAngleCheckRect { get; init; }

    protected override void OnEnabled() => _lastAngle = RotationAngleCheckRect.Rotation;

    protected override void OnFrame(float seconds)
    {
        // From 0, a turn to -42 knocks (42 degrees moved, 3 short of the peg at 45), but -47 does
        // not, being only 5 further on.
        float angle = MathF.Abs(RotationAngleCheckRect.Rotation), pastPeg = angle % AnglePerSector;
        if (MathF.Abs(MathF.Abs(_lastAngle) - angle) <= AngleDeltaToTriggerDeviationAnimation
            || pastPeg is >= AnglePerSectorToTriggerRange and <= AnglePerSector - AnglePerSectorToTriggerRange)
        {
            return;
        }
        _lastAngle = angle;
        _deviation?.Kill();
        _deviation = new Sequence()
            .Then(Node.RotateTo(PointerDeviationAngle, PointerRotateToRightDuration))
            .Then(Node.RotateTo(-PointerOffsetAngle, PointerRotateToInitialDuration + 0.2f))
            .Then(Node.RotateTo(0, 0.35f, Ease.InSine));
    }
}
