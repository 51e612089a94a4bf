/*
 * Draws the glow of a run in steps. IncreaseEffect adds one step and sets the scale, rim and
 * sparks from Percent; ResetEffect takes the steps back to 0, with a fade or at once. Both stop
 * the running tweens first, because they animate the same nodes. The view also resets itself
 * whenever it is enabled.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>Sunbeams and sparks around the wheel, which grow with every word of a run.</summary>
public sealed class ComboView : Node
{
    private const int Steps = 5;
    private const float MaxPatternEffectScaleMultiplier = 1.3f, PatternEffectHideScaleMultiplier = 0.6f;
    private const float PatternEffectHideDuration = 0.9f;
    private const float ExtraScalePulseValue = 0.1f, PulseIncreaseDuration = 0.1f, PulseDecreaseDuration = 0.2f;

    private const int MaxSparks = 40;

    private static readonly Gradient Fading = new((0, Theme.White), (0.7f, Theme.White), (1, Theme.White.Fade(0)));

    private readonly ComboRim _rim = new();
    private readonly Particles _sparks = new()
    {
        Art = Assets.Icon("star", 24),
        Size = new Vector2(300),
        PlaysWhenEnabled = false,
        Settings = new ParticleSettings { MaxParticles = MaxSparks, Speed = ParticleValue.Between(120, 240), ColorOverLifetime = Fading },
    };

    private readonly Node _patternEffect;
    private readonly ParticleSystemStatesController _sparkStates;
    private int _currentEffectStep;
    private Sequence? _pulse;

    public ComboView()
    {
        Add(_patternEffect = new Node { Scale = Vector2.Zero, Children = { _sparks } }, _rim);
        // The two ends of the glow: few small sparks at the beginning, many larger ones at full
        // strength. SetState receives Percent to place the sparks between them.
        _sparkStates = new ParticleSystemStatesController(_sparks, [MakeState(4, 12, 20), MakeState(26, 16, 34)]);
    }

    /// <summary>
    /// From 0 to 1: step 2 gives 0.4, and from step 5 on it stays 1. The cast prevents an integer
    /// division, which would give 0 until step 5.
    /// </summary>
    public float Percent => MathF.Min((float)_currentEffectStep / Steps, 1);

    public void IncreaseEffect()
    {
        // The sparks do not play by themselves, so the first step of a run starts them.
        if (_currentEffectStep == 0)
        {
            _sparks.Play();
        }
        _currentEffectStep++;
        // At step 2 this is 1.12: the pulse swells to 1.22 and settles at 1.12. Beyond step 5 it
        // still pulses, but settles at 1.3.
        float size = float.Lerp(1, MaxPatternEffectScaleMultiplier, Percent);
        StopEffects();
        _pulse = new Sequence()
            .Then(_patternEffect.ScaleTo(size + ExtraScalePulseValue, PulseIncreaseDuration, Ease.OutQuad))
            .Then(_patternEffect.ScaleTo(size, PulseDecreaseDuration, Ease.InOutQuad));
        _rim.TweenTo(ComboRim.TweenableStrength, Percent, PulseIncreaseDuration + PulseDecreaseDuration);
        _sparkStates.SetState(Percent);
    }

    public void ResetEffect(bool withAnimation)
    {
        _currentEffectStep = 0;
        StopEffects();
        if (withAnimation)
        {
            _rim.TweenTo(ComboRim.TweenableStrength, 0, PatternEffectHideDuration);
            // Shrinks only to 0.6; Stop then takes it to 0 when the rim has faded, as both last
            // equally long.
            _patternEffect.ScaleTo(PatternEffectHideScaleMultiplier, PatternEffectHideDuration).WhenCompleted(Stop);
        }
        else
        {
            Stop();
        }
    }

    protected override void OnEnabled() => ResetEffect(withAnimation: false);

    /// <summary>
    /// Only rate and size differ between the states; the limit and the fading repeat those of
    /// _sparks.
    /// </summary>
    private static ParticleSystemStateInfo MakeState(float rate, float smallest, float largest) => new()
    {
        MainModule = new ParticleMainModuleStateInfo(
            ParticleValue.Between(0.5f, 0.9f), ParticleValue.Between(smallest, largest), Theme.White, MaxSparks),
        EmissionModule = new ParticleEmissionModuleStateInfo(true, 0, rate),
        ColorOverLifetimeModule = new ParticleColorOverLifetimeModuleStateInfo(true, Fading),
    };

    private void StopEffects()
    {
        // Killed by itself, because KillTweens on a node spares tweens that lie in a sequence.
        _pulse?.Kill();
        _patternEffect.KillTweens();
        _rim.KillTweens();
    }

    private void Stop()
    {
        _patternEffect.Scale = Vector2.Zero;
        _rim.Strength = 0;
        _sparks.Stop();
    }
}
