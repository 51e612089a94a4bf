/*
 * Puts steps on one time line by asking each for its place and its tween, in list order. The steps
 * share one context, nested sequences too, so their order in the list decides who gets which
 * value.
 */
using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Steps on one time line. It can be a step itself.</summary>
public sealed class AnimationSequence : AnimationTweenMono
{
    public IReadOnlyList<AnimationTweenMono> Animations { get; init; } = [];

    public override Tween BuildTween(ContextContainer context) => BuildSequence(context);

    /// <summary>
    /// Without a context an empty one is used, and a step that looks for its node with FindTarget
    /// throws unless it has its own.
    /// </summary>
    public Sequence BuildSequence(ContextContainer? context = null)
    {
        context ??= new ContextContainer();
        Sequence sequence = new();
        foreach (AnimationTweenMono step in Animations)
        {
            // A type outside these three throws before the step's tween is built.
            _ = step.GetAppendType() switch
            {
                AnimationAppendType.Append => sequence.Then(step.BuildTween(context)),
                AnimationAppendType.Join => sequence.With(step.BuildTween(context)),
                AnimationAppendType.Insert => sequence.At(step.GetInsertTime(), step.BuildTween(context)),
                var type => throw new ArgumentOutOfRangeException(nameof(AnimationAppendType), type, "A step stands nowhere."),
            };
        }
        return sequence;
    }
}
