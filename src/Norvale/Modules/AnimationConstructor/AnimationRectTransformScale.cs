using System.Numerics;
using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Scales a node.</summary>
public sealed class AnimationRectTransformScale : AnimationTweenMono
{
    public required AnimationConfigScale AnimationConfig { get; init; }

    /// <summary>Where the context brings no node.</summary>
    public Node? Target { get; init; }

    public override Tween BuildTween(ContextContainer context)
    {
        Node node = context.PopComponent<Node>() ?? Target ?? throw new InvalidOperationException("Nobody has said which node to scale.");
        Vector2? param = context.PopComponent<AnimationParamScale>()?.Scale;
        Vector2 scale = AnimationConfig.IsUseParam && param is { } given ? given : AnimationConfig.TargetScale;
        return node.TweenTo(Tweenable.Scale, scale, AnimationConfig.Duration, AnimationConfig.Easing);
    }
}
