using Kiln;

namespace Norvale.Modules;

public class SimpleFadeDialogElementAnimation : BaseDialogElementAnimation
{
    public float StartAlpha { get; init; }

    public float TargetAlpha { get; init; } = 1;

    public override void OnStartAnimation() => Node.Alpha = StartAlpha;

    // The dialog adds the delay too: such a part begins after twice its delay.
    public override Tween GetTweenAnimation() => Node.FadeTo(TargetAlpha, AnimationDurationScaler).After(AnimationDelay);
}
