using Kiln;

namespace Norvale.Modules;

/// <summary>Brings one part of a dialog in. The dialog gathers all of them into its show and plays that backwards to close.</summary>
public abstract class BaseDialogElementAnimation : Trait
{
    /// <summary>Seconds that the entrance takes.</summary>
    public float AnimationDurationScaler { get; init; } = 1;

    public float AnimationDelay { get; init; }

    /// <summary>Puts the part where its entrance begins.</summary>
    public virtual void OnStartAnimation()
    {
    }

    public abstract Tween GetTweenAnimation();
}
