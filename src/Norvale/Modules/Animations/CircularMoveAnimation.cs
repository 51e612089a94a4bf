using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>Leads its node around the place where it rests, clockwise from the left.</summary>
public sealed class CircularMoveAnimation : BaseLoopAnimation
{
    private Vector2? _originalPosition;

    public required float Radius { get; init; }

    public override void Play() => Play(Radius, Duration, EaseType);

    public void Play(float radius, float duration, Ease easeType) =>
        Play(() => Tween.Between(MathF.PI, -MathF.PI, duration, angle => Turn(angle, radius)).From(MathF.PI), -1, easeType, thereAndBack: false);

    /// <param name="direction">From the middle; its length is 1.</param>
    public Vector2 CalculatePoint(Vector2 direction, float radius) => (_originalPosition ?? Node.Position) + direction * radius;

    protected override void Reset() => Node.Position = _originalPosition ??= Node.Position;

    private void Turn(float angle, float radius) => Node.Position = CalculatePoint(new Vector2(MathF.Cos(angle), MathF.Sin(angle)), radius);
}
