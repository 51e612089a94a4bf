using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Calls its own callback, and the one in the context.</summary>
public sealed class AnimationCallbackMono : AnimationTweenMono
{
    public Action? Callback { get; init; }

    public override Tween BuildTween(ContextContainer context) => new Sequence().Then(() =>
    {
        Callback?.Invoke();
        context.PopComponent<AnimationParamCallback>()?.Execute();
    });
}
