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

    /// <summary>What the context brings, or the step's own.</summary>
    protected T FindTarget<T>(ContextContainer context, T? own) where T : class =>
        context.PopComponent<T>() ?? own ?? throw new InvalidOperationException($"{GetType().Name} has no {typeof(T).Name} to animate.");
}
