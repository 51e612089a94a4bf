/*
 * Sets a toggle from its config and reports changes to the config's callback until Release.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

public sealed class UIElementToggle : UIElementConfigured<UIElementToggleConfig, Toggle>
{
    public override UIElementType GetElementType() => UIElementType.Toggle;

    public override void ConfigureByType()
    {
        Control.IsOn = Config?.IsOn == true;
        Control.Changed += OnValueChanged;
    }

    public override void Release()
    {
        // With Config gone first, switching the toggle off below cannot reach the callback.
        base.Release();
        Control.IsOn = false;
        Control.Changed -= OnValueChanged;
    }

    private void OnValueChanged(bool value) => Config?.OnValueChanged(value);
}
