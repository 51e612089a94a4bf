/*
 * Describes a DebugToggle row through configs for the toggle and its text.
 */
namespace Norvale.Services.UIConstructor;

public sealed class UIElementRootDebugToggleConfig(UIElementToggleConfig toggle, UIElementTextConfig text) : UIElementRootConfig(toggle, text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugToggle;
}
