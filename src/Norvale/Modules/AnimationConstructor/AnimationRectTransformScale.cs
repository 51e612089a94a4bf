/*
 * Builds a tween that scales a node, with the context's scale and the step's own both handed to
 * the config, which gives the end.
 */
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
        // A lone scale in the context stays there for later steps; of several, this step uses up
        // the first.
        Vector2 scale = AnimationConfig.FindEnd(context.PopComponent<AnimationParamScale>()?.Scale, AnimationConfig.TargetScale);
        return FindTarget(context, Target).TweenTo(Node.TweenableScale, scale, AnimationConfig.Duration, AnimationConfig.Easing);
    }
}
