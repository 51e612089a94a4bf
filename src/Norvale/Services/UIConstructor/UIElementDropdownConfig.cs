/*
 * Carries a drop-down's items, the index selected at first and the callback for a new choice.
 */
namespace Norvale.Services.UIConstructor;

public sealed record UIElementDropdownConfig(IReadOnlyList<string> ItemsList, Action<int> OnSelectionChanged, int DefaultSelectedIndex) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Dropdown;
}
