/*
 * Builds a tween that moves a node, asking the context for a position and a node before the step's
 * own node is used.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Moves a node.</summary>
public sealed class AnimationRectTransformAnchorPos : AnimationTweenMono
{
    public required AnimationConfigAnchorPos Config { get; init; }

    /// <summary>Where the context brings no node.</summary>
    public Node? Target { get; init; }

    public override Tween BuildTween(ContextContainer context)
    {
        // Of several positions in the context this takes out the first, so the next moving step
        // gets the one after it.
        Vector2 end = Config.FindEnd(context.PopComponent<AnimationParamPosition>()?.Position, Config.Target);
        return FindTarget(context, Target).MoveTo(end, Config.Duration, Config.Easing);
    }
}
