/*
 * Adds to a screen panel its identity and the moments of a change between panels, of which only
 * the start must be handled.
 */
namespace Norvale.Screens;

/// <summary>A panel of the main screen.</summary>
public abstract class BaseMainScreenPanelController : BaseScreenPanel
{
    public abstract MainScreenPanel ScreenPanel { get; }

    public abstract void OnScreenPanelChangeStart();

    public virtual void OnScreenPanelChangeVisibility(bool visible)
    {
    }

    public virtual void OnScreenPanelSelect()
    {
    }
}
