using Kiln;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>Runs one sequence at a time.</summary>
public abstract class BaseAnimatorTween : Trait
{
    private Sequence? _animation;

    public bool IsAnimating => _animation is not null;

    public Sequence StartAnimation(Sequence sequence)
    {
        _animation = sequence;
        return sequence.Then(() => _animation = null);
    }

    /// <summary>What runs jumps to its end first.</summary>
    public Sequence CleanStartAnimation(Sequence sequence)
    {
        CancelAnimation();
        return StartAnimation(sequence);
    }

    public void CancelAnimation()
    {
        _animation?.Complete();
        _animation = null;
    }
}
