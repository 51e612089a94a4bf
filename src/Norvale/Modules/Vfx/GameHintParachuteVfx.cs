using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Audio;
using QuenMark.Utils.KilnData;

namespace Norvale.Modules;

/// <summary>A parachute that swings down from above the crossword and bursts on its cell.</summary>
public sealed class GameHintParachuteVfx : SimpleVfx
{
    private const float MaxStartLifetime = 0.7f, HalfArc = 4, SwingTime = 0.4f;
    private const float Width = 1.6f * CrosswordCharacterController.OriginalSize;

    /// <summary>From the middle of its load to the middle of the picture.</summary>
    private static readonly Vector2 LoadToMiddle = new(0, 0.3f * Width);

    private readonly Node _itemView = new() { Children = { new Picture(Assets.Icon("parachute", Width)) { Position = LoadToMiddle } } };
    private readonly LandingBurst _blastView = new(CrosswordCharacterController.OriginalSize);
    private readonly Trail _trailEffect = new()
    {
        Position = 2 * LoadToMiddle, // its round head hides behind the canopy
        Width = 0.7f * Width,
        EndWidth = 0.3f,
        Aging = new Gradient((0, Theme.White.Fade(0.16f)), (1, Theme.White.Fade(0))),
    };

    public GameHintParachuteVfx() : base(VfxType.GameHintParachute)
    {
        (InitPoolSize, Layer) = (3, Layers.FlyingLetters);
        Add(_blastView, _trailEffect, _itemView);
    }

    public override void InitializePoolItem() => _itemView.Active = _blastView.Active = _trailEffect.IsEmitting = false;

    public override void ReleasePoolItem() => (_itemView.Scale, _blastView.Scale, _itemView.Rotation) = (Vector2.One, Vector2.One, 0);

    public void ScaleView(float sizeMultiplier)
    {
        _itemView.Scale *= sizeMultiplier;
        _blastView.Scale *= sizeMultiplier;
    }

    /// <param name="duration">Of the flight.</param>
    /// <param name="index">Which of the landing sounds.</param>
    /// <param name="spawnOffsetY">How far above the crossword it begins.</param>
    /// <param name="cellPosition">Where it lands.</param>
    /// <param name="minMaxCornersY">From where to where the crossword goes.</param>
    public Sequence Show(float duration, int index, float spawnOffsetY, Vector2 cellPosition, MinMaxData minMaxCornersY)
    {
        SwingAnimation(_itemView, HalfArc);
        Vector2 start = cellPosition with { Y = minMaxCornersY.Max + spawnOffsetY };
        return new Sequence()
            .Then(() =>
            {
                WorldPosition = start;
                _trailEffect.Lifetime = _itemView.Scale.X * MaxStartLifetime;
                _itemView.Active = _trailEffect.IsEmitting = true;
            })
            .Then(this.FlyAlong([start, cellPosition], duration, Ease.Linear, findEnd: FindEnd))
            .Then(() => Land(index));
    }

    /// <summary>To and fro, until the node's tweens are killed.</summary>
    public static void SwingAnimation(Node node, float halfArc)
    {
        node.RotateTo(halfArc, SwingTime);
        node.RotateTo(-halfArc, SwingTime, Ease.InOutSine).After(SwingTime).Repeat(-1, thereAndBack: true);
    }

    private void Land(int index)
    {
        AudioController.Instance.PlayAudioAction(AudioActionType.ParachuteFinish, index);
        _itemView.Active = _trailEffect.IsEmitting = false;
        _blastView.Active = true;
        _itemView.KillTweens();
    }
}
