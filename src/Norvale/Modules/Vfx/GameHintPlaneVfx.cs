using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using QuenMark.Utils.KilnData;

namespace Norvale.Modules;

/// <summary>A plane that comes in from beside the crossword and bursts on its cell.</summary>
public sealed class GameHintPlaneVfx : SimpleVfx
{
    private const float Width = 84, PlaneMaxAngleOffset = 30, PlaneSpeed = 2.2f, AppearTime = 0.2f;

    /// <summary>In the picture the nose points up and to the right.</summary>
    private const float NoseAngle = 45;

    private readonly Node _view = new();
    private readonly Node _plane;
    private readonly Trail _wake = new()
    {
        Position = new Vector2(-40, 0),
        IsDotted = true,
        Width = 7,
        StepLength = 18,
        Lifetime = 0.7f,
        Aging = new Gradient((0, Theme.White), (0.5f, Theme.White.Fade(0.8f)), (1, Theme.White.Fade(0))),
    };

    public GameHintPlaneVfx() : base(VfxType.GameHintPlane)
    {
        (InitPoolSize, LifeTime, Layer) = (5, 6, Layers.FlyingLetters);
        _plane = new Node { Children = { new Picture(Assets.Icon("plane", Width)) { Rotation = -NoseAngle } } };
        _view.Add(_wake, _plane);
        Add(BlastView, _view);
    }

    public LandingBurst BlastView { get; } = new(CrosswordCharacterController.OriginalSize);

    /// <summary>It flies level with its target, and from the far side.</summary>
    public static Vector2 CalculateStartPosition(Vector2 position, MinMaxData visibleViewMinMaxCornersX, float planeWidth)
    {
        (float min, float max) = visibleViewMinMaxCornersX;
        float margin = (max - min) * 0.3f;
        bool isInTheMiddle = position.X > min + margin && position.X < max - margin;
        bool comesFromLeft = isInTheMiddle ? Host.Current.Random.Next(2) == 0 : position.X >= max - margin;
        return position with { X = comesFromLeft ? min - planeWidth * 1.2f : max + planeWidth * 1.2f };
    }

    public override void InitializePoolItem() => _view.Active = BlastView.Active = false;

    public override void ReleasePoolItem() => Scale = Vector2.One;

    /// <param name="position">The middle of its cell, in the world.</param>
    /// <param name="visibleViewMinMaxCornersX">From where to where the crossword goes.</param>
    /// <param name="delay">How long it waits before it appears.</param>
    public Tween Show(Vector2 position, MinMaxData visibleViewMinMaxCornersX, float delay)
    {
        Vector2 start = CalculateStartPosition(position, visibleViewMinMaxCornersX, Width / 2 / UnitsPerWorld * Scale.X);
        float seconds = Vector2.Distance(start, position) / PlaneSpeed;
        return new Sequence()
            .After(delay)
            .Then(() => TakeOff(start, isGoingLeft: position.X < start.X))
            .Then(_view.FlyAlong(FlightPath.Bend(start, position, PlaneMaxAngleOffset), seconds, Ease.InQuad, turns: true, findEnd: FindEnd))
            .With(_plane.FadeTo(1, AppearTime))
            .Then(Burst);
    }

    private void TakeOff(Vector2 start, bool isGoingLeft)
    {
        (_view.Active, _view.WorldPosition, _wake.IsEmitting) = (true, start, true);
        // Turned around, it would fly with its shadow above it.
        (_plane.Active, _plane.Alpha, _plane.Scale) = (true, 0, new Vector2(1, isGoingLeft ? -1 : 1));
    }

    /// <summary>The wake stays behind and fades.</summary>
    private void Burst() => (BlastView.Active, _plane.Active, _wake.IsEmitting) = (true, false, false);
}
