/*
 * Draws the catchable thing on a crossword cell, with an aura behind it that flares up after a
 * miss. PlayAttentionAnimation builds one sequence: sound, fade in and swell, settle, an optional
 * pulse, fade out. The pulse is a separate endless tween that the sequence starts and stops. Both
 * are kept in fields so that a new attention, a hide or a reset can end what is still running.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>What an event lets the player catch. After each miss its cell glows, in a color that tells how many tries are left.</summary>
public sealed class SimpleEventsCatchElementCrosswordMechanicsView : ConfiguredCrosswordMechanicsView
{
    private const float AuraIncreaseDuration = 0.5f, AuraDecreaseDuration = 1, AuraHideDuration = 1, HideDelay = 0.7f;
    private const float AuraStartScale = 0.8f, ExtraScaleAuraValue = 1.25f, IdleScale = 1.1f, IdleDuration = 0.8f;

    private readonly Picture _attentionAura = new() { Anchor = Anchor.Fill, Alpha = 0 };
    /// <summary>
    /// When null, the glow is a cell plate made in the color itself and drawn white; otherwise this
    /// art is tinted with the color.
    /// </summary>
    private Art? _aura;
    private Tween? _auraIdleAnimation;
    private Sequence? _animSequence;

    public SimpleEventsCatchElementCrosswordMechanicsView() : base(Assets.Icon("balloon"), 0.78f)
    {
        (OverScale, ShowSound, HideSound) = (true, AudioActionType.SimpleEventsCrosswordElementShow, AudioActionType.SimpleEventsCrosswordElementHide);
        Add(_attentionAura);
        // The aura was added after the icon and would cover it.
        Icon.BringToFront();
    }

    /// <param name="icon">What lies on the cell.</param>
    /// <param name="aura">Takes the colors; null is a glowing cell.</param>
    public void UpdateCatchElementGraphics(Art icon, Art? aura) => (Icon.Art, _aura) = (icon, aura);

    /// <param name="delay">Until it begins.</param>
    /// <param name="idleTime">How long the aura keeps pulsing.</param>
    /// <param name="isLastAura">The next miss is the last one.</param>
    public void PlayAttentionAnimation(SKColor color, float delay, float idleTime, bool isLastAura)
    {
        // Brings an earlier run to its end first, so two sequences never work on the same aura.
        _animSequence?.Complete(withSteps: true);
        (_attentionAura.Art, _attentionAura.Color) = _aura is null ? (Plates.EventCell(color), Theme.White) : (_aura, color);
        Sequence attention = new Sequence()
            .Then(() => AudioController.Instance.PlayAudioAction(
                isLastAura ? AudioActionType.SimpleEventsCrosswordElementAttentionAuraFinal : AudioActionType.SimpleEventsCrosswordElementAttentionAura))
            .Then(() => _attentionAura.Scale = new Vector2(AuraStartScale))
            .Then(_attentionAura.FadeTo(1, AuraIncreaseDuration / 2))
            .With(_attentionAura.ScaleTo(ExtraScaleAuraValue, AuraIncreaseDuration))
            .Then(_attentionAura.ScaleTo(1, AuraDecreaseDuration));
        _animSequence = attention;
        attention.Delay = delay;
        // Zero or less skips the pulse. Otherwise the interval holds the sequence open for it:
        // with an idleTime of 3 the whole takes 0.5 + 1 + 3 + 1 = 5.5 seconds after the delay.
        if (idleTime > 0)
        {
            attention.Then(() => PlayAuraIdleAnimation()).Interval(idleTime);
        }
        attention.Then(PlayAuraHideAnimation()).WhenCompleted(StopAuraIdleAnimation);
    }

    public Tween PlayAuraIdleAnimation()
    {
        StopAuraIdleAnimation();
        // Repeats without end, so it stops only through StopAuraIdleAnimation.
        return _auraIdleAnimation = _attentionAura.ScaleTo(IdleScale, IdleDuration).Repeat(-1, thereAndBack: true);
    }

    public void StopAuraIdleAnimation() => _auraIdleAnimation?.Kill();

    public Tween PlayAuraHideAnimation() => _attentionAura.FadeTo(0, AuraHideDuration);

    /// <summary>
    /// Waits 0.7 seconds, then lets the icon's own hiding and the aura's fade run together.
    /// </summary>
    public override Tween PlayHideAnimation()
    {
        _animSequence?.Complete(withSteps: true);
        return new Sequence().Interval(HideDelay).Then(base.PlayHideAnimation()).With(PlayAuraHideAnimation());
    }

    public override void ResetView()
    {
        // A killed sequence does not play out its remaining steps, so the pulse is stopped and the
        // aura cleared by hand.
        _animSequence?.Kill();
        StopAuraIdleAnimation();
        _attentionAura.Alpha = 0;
        base.ResetView();
    }
}
