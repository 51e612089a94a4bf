using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Fades a picture.</summary>
public sealed class AnimationImageFade : AnimationTweenMono
{
    public required AnimationConfigFade AnimationConfig { get; init; }

    /// <summary>Where the context brings no picture.</summary>
    public Picture? Target { get; init; }

    public override Tween BuildTween(ContextContainer context)
    {
        Picture image = context.PopComponent<Picture>() ?? Target ?? throw new InvalidOperationException("Nobody has said which picture to fade.");
        float? param = context.PopComponent<AnimationParamFade>()?.Alpha;
        float alpha = AnimationConfig.IsUseParam && param is { } given ? given : AnimationConfig.TargetAlpha;
        return image.FadeTo(alpha, AnimationConfig.Duration, AnimationConfig.Easing);
    }
}
