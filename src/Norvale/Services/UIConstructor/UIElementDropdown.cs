/*
 * Fills a drop-down from its config and passes new choices to the config's callback until Release.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

public sealed class UIElementDropdown : UIElementConfigured<UIElementDropdownConfig, DropDown>
{
    public override UIElementType GetElementType() => UIElementType.Dropdown;

    public override void ConfigureByType()
    {
        (Control.Options, Control.SelectedIndex) = (Config?.ItemsList ?? [], Config?.DefaultSelectedIndex ?? 0);
        Control.Changed += OnSelectionChanged;
    }

    public override void Release()
    {
        // Config goes first: should emptying the options raise Changed, the handler finds no
        // callback to call.
        base.Release();
        Control.Options = [];
        Control.Changed -= OnSelectionChanged;
    }

    private void OnSelectionChanged(int index) => Config?.OnSelectionChanged(index);
}
