using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>One step of an animation that is put together from parts.</summary>
public abstract class AnimationTweenMono
{
    public SettingsAnimation SettingsAnimation { get; init; } = new();

    public virtual AnimationAppendType GetAppendType() => SettingsAnimation.AnimationAppendType;

    public virtual float GetInsertTime() => SettingsAnimation.InsertTime;

    /// <param name="context">May replace the step's own target or end.</param>
    public abstract Tween BuildTween(ContextContainer context);

    /// <summary>The value in the context, or the step's own.</summary>
    protected T FindTarget<T>(ContextContainer context, T? own) where T : class =>
        context.PopComponent<T>() ?? own ?? throw new InvalidOperationException($"{GetType().Name} has no {typeof(T).Name} to animate.");
}
