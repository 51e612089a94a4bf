/*
 * Carries the callback for confirmed text and the text shown at first.
 */
namespace Norvale.Services.UIConstructor;

public sealed record UIElementInputFieldConfig(Action<string> OnGetText, string DefaultText = "") : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.InputField;
}
