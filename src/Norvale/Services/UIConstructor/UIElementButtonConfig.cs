/*
 * Carries a button's callback, where null makes a click do nothing.
 */
namespace Norvale.Services.UIConstructor;

public sealed record UIElementButtonConfig(Action? OnClick) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Button;
}
