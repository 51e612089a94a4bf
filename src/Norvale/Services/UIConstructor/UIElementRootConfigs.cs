/*
 * Describes rows as dictionaries from element type to element config. The constructor parameters
 * of a concrete class fix which configs its row needs, and GetElementRootType tells which kind of
 * row they belong to. The base constructor files the configs by the type they report, and
 * UIElementRoot later looks them up by the type of its elements; an element without an entry is
 * configured with null.
 */
namespace Norvale.Services.UIConstructor;

/// <summary>Describes one row: a config for each element that it has.</summary>
public abstract class UIElementRootConfig : Dictionary<UIElementType, UIElementConfig>
{
    protected UIElementRootConfig(params ReadOnlySpan<UIElementConfig> elements)
    {
        foreach (UIElementConfig element in elements)
        {
            // The indexer overwrites, so of two configs with the same type the later one wins,
            // where Add would throw.
            this[element.GetElementType()] = element;
        }
    }

    public abstract UIElementRootType GetElementRootType();
}

public sealed class UIElementRootDebugTitleConfig(UIElementTextConfig text) : UIElementRootConfig(text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugTitle;
}

public sealed class UIElementRootDebugButtonConfig(UIElementButtonConfig button, UIElementTextConfig text, UIElementImageConfig image) : UIElementRootConfig(button, text, image)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugButton;
}

public sealed class UIElementRootDebugToggleConfig(UIElementToggleConfig toggle, UIElementTextConfig text) : UIElementRootConfig(toggle, text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugToggle;
}

/// <summary>
/// Not sealed, because the variant with a prescript builds on it.
/// </summary>
public class UIElementRootDebugInputFieldConfig(UIElementInputFieldConfig input, UIElementTextConfig text) : UIElementRootConfig(input, text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugInputField;
}

public sealed class UIElementRootDebugInputFieldWithPrescriptConfig : UIElementRootDebugInputFieldConfig
{
    /// <summary>
    /// The parent's constructor takes the input and the text, so the prescript is filed afterwards,
    /// by the same rule as the others.
    /// </summary>
    public UIElementRootDebugInputFieldWithPrescriptConfig(UIElementInputFieldConfig input, UIElementPrescriptConfig prescript, UIElementTextConfig text)
        : base(input, text) => this[prescript.GetElementType()] = prescript;

    /// <summary>
    /// Replaces the parent's answer, or this row would pass for a plain DebugInputField.
    /// </summary>
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugInputFieldWithPrescript;
}

public sealed class UIElementRootDebugDropdownConfig(UIElementDropdownConfig dropdown) : UIElementRootConfig(dropdown)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugDropdown;
}

public sealed class UIElementRootPredictionOpenButtonConfig(UIElementButtonConfig button) : UIElementRootConfig(button)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.PredictionOpenButton;
}
