using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>One step of an animation that is put together from parts.</summary>
public abstract class AnimationTweenMono
{
    public SettingsAnimation SettingsAnimation { get; init; } = new();

    public virtual AnimationAppendType GetAppendType() => SettingsAnimation.AnimationAppendType;

    public virtual float GetInsertTime() => SettingsAnimation.InsertTime;

    /// <param name="context">May bring another target or another end than the step's own.</param>
    public abstract Tween BuildTween(ContextContainer context);
}
