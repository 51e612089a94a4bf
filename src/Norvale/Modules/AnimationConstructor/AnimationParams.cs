using System.Numerics;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>What the context can tell a step that fades.</summary>
public sealed record AnimationParamFade(float Alpha);

/// <summary>The same for one that moves.</summary>
public sealed record AnimationParamPosition(Vector2 Position);

/// <summary>The same for one that scales.</summary>
public sealed record AnimationParamScale(Vector2 Scale);

/// <summary>Something that a callback step calls.</summary>
public sealed record AnimationParamCallback(Action? Action)
{
    public void Execute() => Action?.Invoke();
}
