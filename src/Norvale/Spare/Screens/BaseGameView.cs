/*
 * Animates a view of several pictures as one. The idle movement and the fade come back as
 * sequences that carry the view as their Id, while Reset restores position, scale, alpha and layer
 * directly.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Screens;

public interface IAnimatableGameView
{
    Tween Fade(float alpha, float duration, Ease ease, Action? onComplete);

    Tween PlayIdleAnimation(float delay, Action? onComplete);
}

/// <summary>Something of several pictures on the game screen, which breathes while it waits.</summary>
public abstract class BaseGameView : Node, IAnimatableGameView
{
    private const float SquashTime = 0.3f, Squash = 0.05f;

    /// <summary>
    /// Collected on first use and then kept, so the pictures must be in place by then to be faded
    /// or reset.
    /// </summary>
    private IReadOnlyList<Picture>? _pictures;

    public virtual SKColor GoalItemColor { get; init; }

    /// <summary>Where it is drawn by itself; null among its neighbours.</summary>
    public abstract int? DefaultLayer { get; }

    private IReadOnlyList<Picture> Pictures => _pictures ??= FindAll<Picture>();

    public virtual Tween PlayIdleAnimation(float delay, Action? onComplete)
    {
        Sequence idle = new() { Id = this, Delay = delay, Completed = onComplete };
        // The steps add up to zero, so the view ends as it began: from a scale of 1 the width goes
        // to 1.05, 0.95 and 1, the height to 0.95, 1.05 and 1, in 0.9 seconds after the delay.
        foreach ((float wide, float up) in new[] { (Squash, -Squash), (-2 * Squash, 2 * Squash), (Squash, -Squash) })
        {
            // Each step has its own variable. It is read again when the step starts, because the
            // scale at that moment is not the one found here while the sequence is being built.
            Vector2 scale = Scale;
            idle.Then(Tween.Between(0, 1, SquashTime, part => Scale = scale + part * new Vector2(wide, -wide)).WhenStarted(() => scale = Scale))
                .With(this.MoveBy(new Vector2(0, up * UnitsPerWorld), SquashTime));
        }
        return idle;
    }

    public virtual Tween Fade(float alpha, float duration, Ease ease, Action? onComplete)
    {
        Sequence fade = new() { Id = this, Completed = onComplete };
        // The fades are joined with With, so the pictures change together and onComplete belongs
        // to the whole sequence.
        foreach (Picture picture in Pictures)
        {
            fade.With(picture.FadeTo(alpha, duration, ease));
        }
        return fade;
    }

    public virtual void SetSortingLayer(int layer) => Layer = layer;

    public virtual void ResetSortingLayer() => Layer = DefaultLayer;

    public virtual void Reset()
    {
        (Position, Scale) = (Vector2.Zero, Vector2.One);
        foreach (Picture picture in Pictures)
        {
            picture.Alpha = 1;
        }
        ResetSortingLayer();
    }
}
