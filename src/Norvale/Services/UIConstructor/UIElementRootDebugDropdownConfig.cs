/*
 * Describes a DebugDropdown row, which takes a config for the drop-down alone.
 */
namespace Norvale.Services.UIConstructor;

public sealed class UIElementRootDebugDropdownConfig(UIElementDropdownConfig dropdown) : UIElementRootConfig(dropdown)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugDropdown;
}
