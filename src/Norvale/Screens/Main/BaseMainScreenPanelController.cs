using Kiln;
using Norvale.Dialogs;

namespace Norvale.Screens;

/// <summary>A panel of the main screen, with input of its own.</summary>
public abstract class BaseMainScreenPanelController : Node, IScreenPanel
{
    protected BaseMainScreenPanelController() => Anchor = Anchor.Fill;

    public abstract MainScreenPanel ScreenPanel { get; }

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

    public virtual void BeforeShow()
    {
    }

    public virtual void Show(bool isPanelSelected, bool withFade)
    {
    }

    public virtual void BeforeHide()
    {
    }

    public virtual void Hide()
    {
    }

    public abstract void OnScreenPanelChangeStart();

    public virtual void OnScreenPanelChangeVisibility(bool visible)
    {
    }

    public virtual void OnScreenPanelSelect()
    {
    }

    protected virtual void OnDialogOpen(BaseDialogController dialog)
    {
    }

    protected virtual void OnDialogClose(BaseDialogController dialog)
    {
        if (!DialogsManager.Instance.HasActiveDialog())
        {
            TakesInput = null;
        }
    }

    private void OnDialogOpenStart(BaseDialogController dialog) => TakesInput = dialog.IsNeedLock ? false : null;
}
