namespace Norvale.Screens;

/// <summary>A full screen. The router opens it, prepares it while it is covered, and shows it when the transition is over.</summary>
public abstract class BaseScreenController : BaseScreenPanel
{
    public abstract AppScreenType AppScreenType { get; }

    public override void BeforeShow() => Active = true;

    public override void BeforeHide() => Active = false;

    /// <summary>The back key, when no dialog took it.</summary>
    public virtual void OnBack(bool force)
    {
    }
}
