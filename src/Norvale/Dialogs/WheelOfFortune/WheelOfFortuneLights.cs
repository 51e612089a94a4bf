/*
 * Animates the lights of the wheel in three phases: PlayIdle, PlaySpin while it turns, and PlayEnd
 * when it stops. The bulbs run on one tween at a time, held in _bulbs, and the rays on their own
 * rotation component, so the two can change phase separately. After a spin the rays return to
 * their idle turn by themselves, while the bulbs wait for PlayEnd. Release stops both.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;

namespace Norvale.Dialogs;

/// <summary>The bulbs on the rim, and behind the wheel a slow glow with stars. All of them breathe at rest and hurry while the wheel turns.</summary>
public sealed class WheelOfFortuneLights : Node
{
    private const float LightBulbShowAnimationDuration = 1, IdleBulbAlpha = 0.6f;
    private const float SpinBulbSpeed = 5, IdleTurnTime = 50, SpinTurnShare = 0.6f;

    private static readonly ParticleSettings Stars = new()
    {
        Lifetime = ParticleValue.Between(3, 5),
        Size = ParticleValue.Between(10, 26),
        Speed = ParticleValue.Between(90, 150),
        Rotation = ParticleValue.Between(0, 360),
        RotationOverLifetime = ParticleValue.Between(-40, 40),
        Rate = 5,
        BurstCount = 0,
        MaxParticles = 60,
    };

    /// <summary>
    /// The bright bulbs lie over the faint ones added in the constructor; at alpha 0 only the faint
    /// ones show.
    /// </summary>
    private readonly Picture _paleLightBulbs = new(new BulbsArt(Theme.Paper, 1, glow: 6)) { Anchor = Anchor.Fill, Alpha = 0 };
    private readonly Picture _sunLightBulbs = new(new BulbsArt(Theme.Sun, 0, glow: 6)) { Anchor = Anchor.Fill, Alpha = 0 };
    private readonly Picture _rays = new(new SunburstArt(hole: 540)) { Size = new Vector2(3400) };
    private readonly UIRotateAnimation _lightRotationComponent = new() { TurnsAllTheWay = true };
    private readonly Particles _starsParticleSystem = new() { Art = Assets.Icon("star", 26), Settings = Stars, Size = new Vector2(320) };
    private Tween? _bulbs;

    public WheelOfFortuneLights()
    {
        Anchor = Anchor.Fill;
        Add(
            new Picture(new BulbsArt(Theme.Paper.Fade(0.55f), 1, glow: 0)) { Anchor = Anchor.Fill },
            new Picture(new BulbsArt(Theme.Sun.Fade(0.55f), 0, glow: 0)) { Anchor = Anchor.Fill },
            _paleLightBulbs,
            _sunLightBulbs);
        _rays.Traits.Add(_lightRotationComponent);
        // Not added as a child here: the owner has to place it behind the wheel.
        Behind = new Node { Children = { _rays, _starsParticleSystem } };
    }

    /// <summary>What shines from behind the wheel.</summary>
    public Node Behind { get; }

    public void PlayIdle()
    {
        Breathe();
        TurnIdly();
    }

    /// <param name="angle">Where the wheel turns to.</param>
    public void PlaySpin(float angle, float seconds)
    {
        // One colour starts lit and the other dark, so the fades below make them alternate.
        SetBulbs(0, 1);
        _bulbs = new Sequence { Speed = SpinBulbSpeed }
            .Then(_paleLightBulbs.FadeTo(1, LightBulbShowAnimationDuration))
            .With(_sunLightBulbs.FadeTo(0, LightBulbShowAnimationDuration))
            .Repeat(-1, thereAndBack: true);
        // Slows the blinking down with the wheel: a fade of one second takes 0.2 at speed 5 and a
        // full second at speed 1.
        _bulbs.TweenTo(Tween.TweenableSpeed, 1, seconds);
        SetStars(speed: 4.2f, alpha: 0.65f);
        // The rays turn a fifth as far as the wheel, in 60% of its time: 1800 degrees in 5 seconds
        // become 360 in 3. Then the idle turn takes over.
        Turn(angle / 5, SpinTurnShare * seconds, Ease.OutSine, loops: 1).WhenCompleted(TurnIdly);
    }

    /// <summary>The wheel stands: the bulbs go out once, then breathe again.</summary>
    public void PlayEnd()
    {
        // Kills the tween without setting the alphas, so the bulbs fade from whatever brightness
        // they have.
        _bulbs?.Kill();
        _bulbs = new Sequence()
            .Then(_paleLightBulbs.FadeTo(0, LightBulbShowAnimationDuration))
            .With(_sunLightBulbs.FadeTo(0, LightBulbShowAnimationDuration))
            .WhenCompleted(Breathe);
    }

    public void Release()
    {
        _lightRotationComponent.KillAnimation();
        // Also kills the bulbs' tween, which would otherwise repeat without end.
        SetBulbs(0, 0);
    }

    private void Breathe()
    {
        SetBulbs(0, 0);
        // Rises to 0.6 in one second and falls back in the next, both colours together.
        _bulbs = new Sequence()
            .Then(_paleLightBulbs.FadeTo(IdleBulbAlpha, LightBulbShowAnimationDuration))
            .With(_sunLightBulbs.FadeTo(IdleBulbAlpha, LightBulbShowAnimationDuration))
            .Repeat(-1, thereAndBack: true);
    }

    private void SetBulbs(float pale, float sun)
    {
        // The old tween goes first, or it would overwrite the alphas set below.
        _bulbs?.Kill();
        (_paleLightBulbs.Alpha, _sunLightBulbs.Alpha) = (pale, sun);
    }

    private void TurnIdly()
    {
        SetStars(speed: 1, alpha: 0.3f);
        // One turn in 50 seconds, 7.2 degrees a second, repeated without end.
        Turn(-360, IdleTurnTime, Ease.Linear, loops: -1);
    }

    private Tween Turn(float angle, float seconds, Ease ease, int loops)
    {
        // From where it is now: it never turns back.
        _lightRotationComponent.TargetRotation = _rays.WorldRotation + angle;
        (_lightRotationComponent.Duration, _lightRotationComponent.Ease, _lightRotationComponent.Loops) = (seconds, ease, loops);
        // Returned so that PlaySpin can attach what follows the turn.
        return _lightRotationComponent.RePlayAnimation();
    }

    private void SetStars(float speed, float alpha)
    {
        _starsParticleSystem.Speed = speed;
        // Copies the shared settings with another colour, so the static ones stay unchanged.
        _starsParticleSystem.Settings = Stars with { Color = Theme.White.Fade(alpha) };
    }
}
