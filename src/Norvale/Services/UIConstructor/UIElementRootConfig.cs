namespace Norvale.Services.UIConstructor;

/// <summary>Describes one row: a config for each element that it has.</summary>
public abstract class UIElementRootConfig : Dictionary<UIElementType, UIElementConfig>
{
    protected UIElementRootConfig(params ReadOnlySpan<UIElementConfig> elements)
    {
        foreach (UIElementConfig element in elements)
        {
            this[element.GetElementType()] = element;
        }
    }

    public abstract UIElementRootType GetElementRootType();
}
