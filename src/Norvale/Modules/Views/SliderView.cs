/*
 * Fades the filling in when the value rises above zero and out when it drops back. OnCreated feeds
 * in the starting value, then subscribes to later changes.
 */
using Kiln;

namespace Norvale.Modules;

/// <summary>Fades the filling of a slider out where it ends at nothing.</summary>
public sealed class SliderView : BaseComponent<Slider>
{
    private const float FadeSeconds = 0.3f;

    private float _oldValue;

    public required Node FillImage { get; init; }

    public bool DisableAnimation { get; init; }

    public void OnValueChange(float value)
    {
        // Only a crossing of zero counts: 0 to 0.2 starts a fade, 0.2 to 0.5 leaves it running.
        if (value > 0 != _oldValue > 0)
        {
            float alpha = value > 0 ? 1 : 0;
            FillImage.KillTweens();
            // Without animation the alpha is at its goal already, and the fade below changes
            // nothing.
            FillImage.Alpha = DisableAnimation ? alpha : 1 - alpha;
            FillImage.FadeTo(alpha, FadeSeconds);
        }
        _oldValue = value;
    }

    protected override void OnCreated()
    {
        OnValueChange(Component.Value);
        Component.Changed += OnValueChange;
    }
}
