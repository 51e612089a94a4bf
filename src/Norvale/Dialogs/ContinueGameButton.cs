using Kiln;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>Makes a button lead from a dialog back into the game.</summary>
public sealed class ContinueGameButton(BaseDialogController dialogController) : Trait
{
    protected override void OnEnabled() => ((Button)Node).Clicked += Continue;

    protected override void OnDisabled() => ((Button)Node).Clicked -= Continue;

    private void Continue()
    {
        Node.Get<SimpleAudioComponent>()?.Play();
        dialogController.CloseDialog();
    }
}
