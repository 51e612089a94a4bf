/*
 * Describes a DebugInputField row through configs for the field and its text.
 */
namespace Norvale.Services.UIConstructor;

public sealed class UIElementRootDebugInputFieldConfig(UIElementInputFieldConfig input, UIElementTextConfig text) : UIElementRootConfig(input, text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugInputField;
}
