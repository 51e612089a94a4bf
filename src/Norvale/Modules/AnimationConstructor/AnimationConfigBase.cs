/*
 * Holds the timing and end values of animation steps, and settles whether the context's value or
 * the configured one wins.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>How a step moves.</summary>
public abstract record AnimationConfigBase
{
    /// <summary>Seconds.</summary>
    public required float Duration { get; init; }

    public Ease Easing { get; init; }

    /// <summary>Lets the context decide where it ends, if that says something.</summary>
    public bool IsUseParam { get; init; } = true;

    /// <summary>
    /// Only null counts as not given: a param of 0 beats an own value of 1, unless IsUseParam is
    /// false.
    /// </summary>
    internal T FindEnd<T>(T? param, T own) where T : struct => IsUseParam && param is { } given ? given : own;
}

public sealed record AnimationConfigFade : AnimationConfigBase
{
    public float TargetAlpha { get; init; }
}

public sealed record AnimationConfigAnchorPos : AnimationConfigBase
{
    public Vector2 Target { get; init; }
}

public sealed record AnimationConfigScale : AnimationConfigBase
{
    public Vector2 TargetScale { get; init; }
}
