using Kiln;
using Norvale.Modules.AnimationConstructor;

namespace Norvale.Dialogs;

/// <summary>Opens and closes a dialog with animations of its own instead of those of its parts.</summary>
public sealed class SimpleDialogAnimator : BaseAnimatorTween
{
    /// <summary>Where the dialog begins.</summary>
    public required Func<Sequence> InitialState { get; init; }

    public required Func<Sequence> OpenAnimation { get; init; }

    public required Func<Sequence> CloseAnimation { get; init; }

    public void InitState() => InitialState().Complete();

    public Sequence AnimateDialogOpen() => CleanStartAnimation(OpenAnimation());

    public Sequence AnimateDialogClose() => CleanStartAnimation(CloseAnimation());
}
