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
        Vector2? param = context.PopComponent<AnimationParamPosition>()?.Position;
        Vector2 end = Config.IsUseParam && param is { } given ? given : Config.Target;
        Node node = context.PopComponent<Node>() ?? Target ?? throw new InvalidOperationException("Nobody has said which node to move.");
        return node.MoveTo(end, Config.Duration, Config.Easing);
    }
}
