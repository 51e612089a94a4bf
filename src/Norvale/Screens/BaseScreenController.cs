using Kiln;
using Norvale.Dialogs;

namespace Norvale.Screens;

/// <summary>
/// A full screen. The router opens it, prepares it while it is covered, and shows it when the transition is over. Its input is
/// closed while a dialog lies above it.
/// </summary>
public abstract class BaseScreenController : Node, IScreenPanel
{
    protected BaseScreenController() => Anchor = Anchor.Fill;

    public abstract AppScreenType AppScreenType { get; }

    public virtual void Open()
    {
        DialogsManager dialogs = DialogsManager.Instance;
        dialogs.OnDialogOpenStart += OnDialogOpenStart;
        dialogs.OnDialogOpen += OnDialogOpen;
        dialogs.OnDialogClose += OnDialogClose;
    }

    public virtual void Close()
    {
        DialogsManager dialogs = DialogsManager.Instance;
        dialogs.OnDialogOpenStart -= OnDialogOpenStart;
        dialogs.OnDialogOpen -= OnDialogOpen;
        dialogs.OnDialogClose -= OnDialogClose;
    }

    public virtual void BeforeShow() => Active = true;

    public virtual void BeforeHide() => Active = false;

    public virtual void Show(bool isPanelSelected, bool withFade) => TakesInput = !DialogsManager.Instance.HasActiveDialog();

    public virtual void Hide()
    {
    }

    /// <summary>The back key, when no dialog took it.</summary>
    public virtual void OnBack(bool force)
    {
    }

    protected virtual void OnDialogOpen(BaseDialogController dialog)
    {
    }

    protected virtual void OnDialogClose(BaseDialogController dialog)
    {
        if (!DialogsManager.Instance.HasActiveDialog())
        {
            TakesInput = true;
        }
    }

    private void OnDialogOpenStart(BaseDialogController dialog)
    {
        if (dialog.IsNeedLock)
        {
            TakesInput = false;
        }
    }
}
