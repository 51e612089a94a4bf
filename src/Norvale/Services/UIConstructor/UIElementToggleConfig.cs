/*
 * Carries a toggle's first state and the callback for its changes.
 */
namespace Norvale.Services.UIConstructor;

public sealed record UIElementToggleConfig(bool IsOn, Action<bool> OnValueChanged) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Toggle;
}
