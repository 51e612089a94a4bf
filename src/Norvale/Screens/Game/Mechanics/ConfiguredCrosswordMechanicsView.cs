using Kiln;
using Norvale.Modules;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>It is heard when it comes and goes, and may sparkle meanwhile.</summary>
public class ConfiguredCrosswordMechanicsView(Art icon, float share) : BaseAnimCrosswordMechanicsView(icon, share)
{
    /// <summary>How long the sparkle is alone before the icon shows.</summary>
    private const float CreateVfxLead = 0.35f;

    public AudioActionType ShowSound { get; init; } = AudioActionType.None;

    public AudioActionType HideSound { get; init; } = AudioActionType.None;

    /// <summary>Plays while the icon comes in.</summary>
    public Particles? CreateVfx { get; init; }

    /// <summary>Plays as long as it is there.</summary>
    public Particles? IdleVfx { get; init; }

    /// <summary>An effect of the pool that shows where it was.</summary>
    public VfxType HideVfxType { get; init; }

    /// <summary>For tutorials that lift them to the front.</summary>
    public IReadOnlyList<Particles> VfxParticleRenderers => FindAll<Particles>();

    public override Tween PlayCreateAnimation()
    {
        Tween create = base.PlayCreateAnimation();
        create.Started += () => AudioController.Instance.PlayAudioAction(ShowSound);
        if (CreateVfx is { } sparkle)
        {
            create.Delay = sparkle.Settings.Lifetime.Max * CreateVfxLead;
            Play(sparkle);
        }
        create.Completed += () =>
        {
            CreateVfx?.Stop();
            PlayIdleAnimation();
        };
        return create;
    }

    public override Tween PlayHideAnimation()
    {
        if (HideVfxType != VfxType.None && VfxPool.Instance.GetPoolItem(HideVfxType, null, autoRelease: true) is { } effect)
        {
            effect.WorldPosition = WorldPosition;
        }
        Tween hide = base.PlayHideAnimation();
        hide.Started += () => AudioController.Instance.PlayAudioAction(HideSound);
        return hide;
    }

    public override Tween PlayIdleAnimation()
    {
        ResetAnimation();
        return new Sequence().Then(() => Play(IdleVfx));
    }

    public override void ResetView()
    {
        base.ResetView();
        CreateVfx?.Stop();
        IdleVfx?.Stop();
    }

    private void Play(Particles? effect)
    {
        if (effect is not null)
        {
            if (effect.Parent is null)
            {
                Add(effect);
            }
            effect.Play();
        }
    }
}
