/*
 * Puts the config's default text into a text field and hands confirmed text to the config's
 * callback.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

public sealed class UIElementInputField : UIElementConfigured<UIElementInputFieldConfig, TextField>
{
    public override UIElementType GetElementType() => UIElementType.InputField;

    public override void ConfigureByType()
    {
        Control.Text = Config?.DefaultText ?? "";
        // Release takes this off again; configuring twice without it would report one confirmation
        // twice.
        Control.Confirmed += OnGetText;
    }

    public override void Release()
    {
        base.Release();
        Control.Text = "";
        Control.Confirmed -= OnGetText;
    }

    private void OnGetText(string text) => Config?.OnGetText(text);
}
