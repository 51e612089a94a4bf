using Kiln;

namespace Norvale.Dialogs;

/// <summary>Makes a button lead from a dialog back into the game.</summary>
public sealed class ContinueGameButton(BaseDialogController dialogController) : Trait
{
    protected override void OnEnabled() => ((Button)Node).Clicked += dialogController.CloseDialog;

    protected override void OnDisabled() => ((Button)Node).Clicked -= dialogController.CloseDialog;
}
