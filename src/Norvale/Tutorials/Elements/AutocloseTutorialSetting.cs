namespace Norvale.Tutorials;

/// <summary>A tutorial that comes by itself only if it also ends by itself.</summary>
public abstract class AutocloseTutorialSetting : TutorialSetting
{
    /// <summary>A click ends it for good.</summary>
    public bool CheckOutAfterClick { get; init; } = true;

    protected override void ActivateOnEnable()
    {
        if (AutocloseAfterSec > 0)
        {
            base.ActivateOnEnable();
        }
    }
}
