/*
 * Describes the content of a row's elements as immutable records, one for each kind of element.
 * GetElementType returns a constant per record, the counterpart of UIElement.GetElementType, by
 * which a config and the control it is meant for can be matched.
 */
using SkiaSharp;

namespace Norvale.Services.UIConstructor;

/// <summary>What one element of a row shows, and what happens when it is used.</summary>
public abstract record UIElementConfig
{
    public abstract UIElementType GetElementType();
}

/// <summary>
/// Left unsealed because UIElementPrescriptConfig derives from it.
/// </summary>
public record UIElementTextConfig(string Text) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Text;
}

/// <summary>A second text of a row, in front of its control.</summary>
public sealed record UIElementPrescriptConfig(string Text) : UIElementTextConfig(Text)
{
    /// <summary>
    /// Replaces the inherited Text, so a row can hold both texts and still tell them apart. A type
    /// test for UIElementTextConfig would match both.
    /// </summary>
    public override UIElementType GetElementType() => UIElementType.Prescript;
}

public sealed record UIElementImageConfig(SKColor Color) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Image;
}

public sealed record UIElementButtonConfig(Action? OnClick) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Button;
}

public sealed record UIElementToggleConfig(bool IsOn, Action<bool> OnValueChanged) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Toggle;
}

public sealed record UIElementInputFieldConfig(Action<string> OnGetText, string DefaultText = "") : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.InputField;
}

public sealed record UIElementDropdownConfig(IReadOnlyList<string> ItemsList, Action<int> OnSelectionChanged, int DefaultSelectedIndex) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Dropdown;
}
