namespace Norvale.Screens;

/// <summary>A look of the event's button, inside the button itself.</summary>
public abstract class SimpleEventsMainMenuButtonViewBase : BaseEntryIconView
{
    private bool _isActive;

    /// <summary>Events with such a component look like this.</summary>
    public abstract Type GetMainMenuButtonComponentType();

    public void SetActivity(bool isActive) => Active = _isActive = isActive;

    public override bool CanShowIcon() => _isActive;

    /// <summary>The button around it answers.</summary>
    protected override void ActionOnIconClick()
    {
    }

    protected override void SubscribeOnEnable()
    {
    }

    protected override void UnsubscribeOnDisable()
    {
    }
}
