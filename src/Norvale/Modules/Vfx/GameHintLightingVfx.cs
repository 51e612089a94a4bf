/*
 * Grows the rays from nothing and then fades them, turning all the while. InitializePoolItem
 * resets and starts it, so no separate call to show it is needed.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>The lamp's light on a cell.</summary>
public sealed class GameHintLightingVfx : SimpleVfx
{
    private const float GrowTime = 0.25f, FadeTime = 0.5f;

    private readonly Picture _rays = new(new RaysArt()) { Size = new Vector2(220) };

    public GameHintLightingVfx() : base(VfxType.GameHintLamp)
    {
        LifeTime = GrowTime + FadeTime;
        Add(_rays);
    }

    public override void InitializePoolItem()
    {
        (_rays.Scale, _rays.Alpha, _rays.Rotation) = (Vector2.Zero, 1, 0);
        // At(0) lays the turn alongside the other two tweens, over all of their 0.25 + 0.5 s.
        new Sequence()
            .Then(_rays.ScaleTo(1, GrowTime, Ease.OutBack))
            .Then(_rays.FadeTo(0, FadeTime))
            .At(0, _rays.RotateBy(30, LifeTime, Ease.Linear));
    }
}
