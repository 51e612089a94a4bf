/*
 * Writes the config's text into a label, and empties the label when there is no config or on
 * Release.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

public sealed class UIElementText : UIElementConfigured<UIElementTextConfig, Label>
{
    public override UIElementType GetElementType() => UIElementType.Text;

    public override void ConfigureByType() => Control.Text = Config?.Text ?? "";

    public override void Release()
    {
        base.Release();
        Control.Text = "";
    }
}
