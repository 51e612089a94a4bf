using Kiln;

namespace Norvale.Tutorials;

/// <summary>A tutorial that can end by itself after a while.</summary>
public abstract class AutocloseTutorialSetting : TutorialSetting
{
    private Tween? _autoclose;

    /// <summary>Not above 0: it waits for the player.</summary>
    public float AutocloseAfterSec { get; init; } = -1;

    /// <summary>A click ends it for good.</summary>
    public bool CheckOutAfterClick { get; init; } = true;

    public override void OnShow()
    {
        base.OnShow();
        if (AutocloseAfterSec > 0)
        {
            _autoclose = Tween.DelayedCall(AutocloseAfterSec, Hide, ignoresTimeScale: true);
        }
    }

    public override void Hide()
    {
        _autoclose?.Kill(); // it must not end the next showing
        base.Hide();
    }

    protected override void OnDisabled()
    {
        _autoclose?.Kill();
        base.OnDisabled();
    }

    /// <summary>One that would not end by itself never comes by itself.</summary>
    protected override void ActivateOnEnable()
    {
        if (AutocloseAfterSec > 0)
        {
            base.ActivateOnEnable();
        }
    }
}
