namespace Norvale.Services.UIConstructor;

/// <summary>What one element of a row shows, and what happens when it is used.</summary>
public abstract record UIElementConfig
{
    public abstract UIElementType GetElementType();
}
