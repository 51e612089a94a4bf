using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>Stretches its node a little and presses it flat again, for as long as it is live.</summary>
public sealed class BreatheAnimation : Trait
{
    private Vector2? _initScale;

    /// <summary>How much wider and flatter it gets.</summary>
    public Vector2 Force { get; init; } = new(0.1f);

    /// <summary>Seconds of one breath.</summary>
    public float AnimationDuration { get; init; } = 0.3f;

    /// <summary>So that several do not breathe together.</summary>
    public bool RandomDelay { get; init; } = true;

    /// <summary>It gets narrower first.</summary>
    public bool InverseAnimation { get; init; }

    public void PlayAnimation(float delay)
    {
        _initScale ??= Node.Scale;
        Vector2 change = new Vector2(Force.X, -Force.Y) * (InverseAnimation ? -1 : 1);
        new Sequence().Then(Stretch(change)).Then(Stretch(-change)).After(delay).Repeat(-1).WithId(this);
    }

    public void KillAnimation()
    {
        Tween.KillAll(this);
        Node.Scale = _initScale ??= Node.Scale;
    }

    protected override void OnEnabled()
    {
        KillAnimation();
        PlayAnimation(RandomDelay ? Host.Current.Random.NextSingle() * AnimationDuration / 2 : 0);
    }

    protected override void OnDisabled() => KillAnimation();

    private Tween Stretch(Vector2 change) => Node.TweenBy(Node.TweenableScale, change, AnimationDuration / 2, Ease.InOutSine);
}
