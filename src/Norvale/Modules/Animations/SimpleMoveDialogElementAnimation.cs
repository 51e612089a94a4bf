/*
 * Slides a part of a dialog from a start position to a finish, which can be lowered to clear a
 * notch.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;

namespace Norvale.Modules;

public class SimpleMoveDialogElementAnimation : BaseDialogElementAnimation
{
    public Vector2 StartAnchoredPosition { get; init; }

    public Vector2 FinishAnchoredPosition { get; init; }

    /// <summary>Ends lower by what a notch takes from the top.</summary>
    public bool UseSafeAreaHeight { get; init; }

    public override void OnStartAnimation() => Node.Position = StartAnchoredPosition;

    public override Tween GetTweenAnimation()
    {
        // The safe area is read when the tween is built, so a later change does not move the end.
        // A finish at y = -40 with a notch of 30 ends at -70.
        float notch = UseSafeAreaHeight ? CanvasScaler.Instance.SafeArea.OffsetTop : 0;
        return Node.MoveTo(FinishAnchoredPosition - new Vector2(0, notch), AnimationDurationScaler).After(AnimationDelay);
    }
}
