/*
 * Plays a tween from a subclass when the node comes on and kills it when the node goes off.
 * Subclasses supply the bare movement; delay, ease and loops are added here.
 */
using Kiln;

namespace Norvale.Modules;

/// <summary>Plays each time its node comes on.</summary>
public abstract class BaseUIAnimation : Trait
{
    public float Delay { get; set; }

    public float Duration { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    public int Loops { get; set; } = 1;

    /// <summary>Every second loop runs back.</summary>
    public bool ThereAndBack { get; set; }

    /// <summary>
    /// The trait itself is the id, by which KillAnimation finds the tween again.
    /// </summary>
    public Tween PlayAnimation() => GetAnimation().After(Delay).WithEase(Ease).WithId(this).Repeat(Loops, ThereAndBack);

    public void KillAnimation() => Tween.KillAll(this);

    public Tween RePlayAnimation()
    {
        KillAnimation();
        return PlayAnimation();
    }

    protected abstract Tween GetAnimation();

    /// <summary>
    /// The tween starts in here, so a subclass must set or store its starting look before it calls
    /// this.
    /// </summary>
    protected override void OnEnabled() => RePlayAnimation();

    protected override void OnDisabled() => KillAnimation();
}
