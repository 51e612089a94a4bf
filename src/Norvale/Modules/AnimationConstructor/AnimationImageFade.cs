/*
 * Turns a fade configuration and a context into a tween on one picture.
 */
using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Fades a picture.</summary>
public sealed class AnimationImageFade : AnimationTweenMono
{
    public required AnimationConfigFade AnimationConfig { get; init; }

    /// <summary>Used if the context has no picture.</summary>
    public Picture? Target { get; init; }

    public override Tween BuildTween(ContextContainer context)
    {
        Picture image = FindTarget(context, Target);
        // Read when the tween is built, not when it plays; without a fade param in the context,
        // null reaches FindEnd and TargetAlpha is used.
        float alpha = AnimationConfig.FindEnd(context.PopComponent<AnimationParamFade>()?.Alpha, AnimationConfig.TargetAlpha);
        return image.FadeTo(alpha, AnimationConfig.Duration, AnimationConfig.Easing);
    }
}
