/*
 * Gives screens and panels empty steps to override, and ties their dialog handlers to the time
 * between Open and Close. DialogsManager must exist before either is called.
 */
using Kiln;
using Norvale.Dialogs;

namespace Norvale.Screens;

/// <summary>What screens and the panels on them share: while open, they hear of dialogs.</summary>
public abstract class BaseScreenPanel : Node, IScreenPanel
{
    protected BaseScreenPanel() => Anchor = Anchor.Fill;

    /// <summary>
    /// Needs one Close for each Open: a second Open would make the handlers run twice. An override
    /// must call the base, or no dialog events arrive.
    /// </summary>
    public virtual void Open()
    {
        DialogsManager.Instance.OnDialogOpen += OnDialogOpen;
        DialogsManager.Instance.OnDialogClose += OnDialogClose;
    }

    public virtual void Close()
    {
        DialogsManager.Instance.OnDialogOpen -= OnDialogOpen;
        DialogsManager.Instance.OnDialogClose -= OnDialogClose;
    }

    public virtual void BeforeShow()
    {
    }

    public virtual void BeforeHide()
    {
    }

    public virtual void Show(bool isPanelSelected, bool withFade)
    {
    }

    public virtual void Hide()
    {
    }

    protected virtual void OnDialogOpen(BaseDialogController dialog)
    {
    }

    protected virtual void OnDialogClose(BaseDialogController dialog)
    {
    }
}
