using Kiln;

namespace Norvale.Services.UIConstructor;

/// <summary>Sits on a control of a row and fills it with what the row's config says.</summary>
public abstract class UIElement : Trait
{
    public abstract UIElementType GetElementType();

    /// <param name="config">Null when the row has none for it.</param>
    public abstract void Configure(UIElementConfig? config);

    /// <summary>As new: shows nothing, and calls nothing.</summary>
    public abstract void Release();
}
