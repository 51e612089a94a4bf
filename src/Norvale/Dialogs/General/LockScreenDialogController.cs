/*
 * Covers the whole area with an invisible touch catcher and cannot be cancelled. Showing and
 * closing take no time: both callbacks run at once, inside the call that asks for the animation.
 */
using Kiln;

namespace Norvale.Dialogs;

/// <summary>Takes every touch while the game is busy with itself. Nothing of it shows.</summary>
public sealed class LockScreenDialogController : BaseDialogController
{
    public LockScreenDialogController() => Add(new TouchArea { Anchor = Anchor.Fill });

    public override bool HidesScreen => false;

    public override bool IsNeedLock => false;

    public override bool BackgroundBlur => false;

    public override object GetKey() => DialogType.LockScreen;

    public override bool IsCancelable() => false;

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        // Runs before the return, so the caller gets the callback before it has the tween.
        onShowComplete();
        return new Sequence();
    }

    protected override Tween PlayCloseDialogAnimation(Action onCloseComplete)
    {
        onCloseComplete();
        return new Sequence();
    }
}
